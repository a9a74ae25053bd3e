import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent, useState } from 'react'
import { UserUnreadType } from '#/api/enumerations/community'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import { setAppBadgeCount } from '#/shell/device/appBadge'
import { reportError } from '#/shell/services/crashReporting'
import { useCurrentUser } from '#/shell/session/session'
import { UpdateThreadUnreadDocument } from './ThreadDetail.generated'

/**
 * Marks a thread read once the service has answered with it, and remembers how far it was read before:
 * every later page brings the new mark.
 */
export function useReadMark(answered: ThreadBoxFragment | null | undefined) {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const [visit, setVisit] = useState<{ key: string; lastReadAt?: number | null }>()
  const key = answered && user?.isSigned && `${answered.id} ${user.uid}`
  if (key && key !== visit?.key) setVisit({ key, lastReadAt: answered.userUnread?.lastReadAt })

  async function markThreadRead({ id, artistId }: ThreadBoxFragment) {
    try {
      const { data } = await client.mutate({
        mutation: UpdateThreadUnreadDocument,
        variables: {
          inputs: { artistId: artistId ?? '', parentId: id, userUnreadType: UserUnreadType.ArtistThread },
        },
        fetchPolicy: 'no-cache',
      })
      if (data?.updateUserUnread) await setAppBadgeCount(data.updateUserUnread.totalUnreadMentionCount ?? 0)
    } catch (error) {
      reportError(error, 'markThreadRead')
    }
  }

  const markOpened = useEffectEvent(() => answered && markThreadRead(answered))
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each thread and user
  useEffect(() => void (visit && markOpened()), [visit?.key])

  return {
    lastReadAt: visit?.lastReadAt,
    /** Who writes has read everything. */
    markAllRead(thread: ThreadBoxFragment) {
      setVisit((visit) => visit && { key: visit.key })
      void markThreadRead(thread)
    },
  }
}
