import { useApolloClient } from '@apollo/client/react'
import { BlockUserDocument } from '#/api/operations/profile.generated'
import { reportContent } from '#/components/sharing/reportContent'
import { useCurrentUser } from '#/shell/session/session'

/** Reports and blocks authors. After a block, `refetch` brings the screen without what they wrote. */
export function useModeration(contentType: string, refetch: () => Promise<unknown>) {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  return {
    onReportUser: (contentId: string, userId: string, accountId: string) =>
      reportContent({ email: user?.email ?? '', contentType, contentId, userId, accountId }),
    async onBlockUser(id: string) {
      await client.mutate({ mutation: BlockUserDocument, variables: { id } })
      // The block holds, whatever becomes of the list.
      refetch().catch(() => {})
    },
  }
}
