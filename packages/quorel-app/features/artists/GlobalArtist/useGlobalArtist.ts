import { useQuery } from '@apollo/client/react'
import { useTabViewer } from '#/components/layout/useTabViewer'
import { createPageHook } from '#/components/page'
import { useCurrentUser } from '#/shell/session/session'
import { GetUserFolloweesDocument } from './GlobalArtist.generated'

export const useGlobalArtist = createPageHook(() => {
  const { user: account } = useCurrentUser()
  const { data, loading } = useQuery(GetUserFolloweesDocument, { skip: !account?.isSigned })
  const user = data?.user ?? null
  return {
    state: {
      loading: loading && !data,
      user,
      followees: user?.organizationFollowees ?? null,
      viewer: useTabViewer(user),
    },
    actions: {},
  }
})
