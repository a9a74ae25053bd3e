import type { CurrentUserFragment, CurrentUserStateFragment } from '#/api/fragments/users.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'

/** The side menu's lists may come later. */
export type TabUser = CurrentUserStateFragment & Partial<CurrentUserFragment>

/** Who looks at a tab, from its answer, for the badges and the side menu. */
export function useTabViewer(user?: TabUser | null) {
  const { userClaims } = useCurrentUser()
  return {
    user,
    isArtist: isArtistOf(runtimeConfig.organizationId, userClaims),
    followArtists: user?.organizationFollowees,
    memberArtists: user?.organizationPatrons,
  }
}
