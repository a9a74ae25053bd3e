import type { CurrentUserFragment } from '#/api/fragments/users.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'

/** Who looks at a tab, from its answer, for the badges and the side menu. */
export function useTabViewer(user?: CurrentUserFragment | null) {
  const { userClaims } = useCurrentUser()
  return {
    user,
    isArtist: isArtistOf(runtimeConfig.organizationId, userClaims),
    followArtists: user?.organizationFollowees,
    memberArtists: user?.organizationPatrons,
  }
}
