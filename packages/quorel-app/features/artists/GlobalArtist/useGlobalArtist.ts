import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'
import { GetUserFolloweesDocument } from './GlobalArtist.generated'

export const useGlobalArtist = createPageHook(() => {
  const { user: account, userClaims } = useCurrentUser()
  const { data, loading } = useQuery(GetUserFolloweesDocument, { skip: !account?.isSigned })
  const user = data?.user ?? null
  const followees = user?.organizationFollowees ?? null
  return {
    state: {
      loading: loading && !data,
      user,
      followees,
      followArtists: followees,
      memberArtists: user?.organizationPatrons ?? null,
      isArtist: isArtistOf(runtimeConfig.organizationId, userClaims),
    },
    actions: {},
  }
})
