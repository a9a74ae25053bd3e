import type { MemberArtistFragment } from '#/api/fragments/memberships.generated'
import type { CurrentUserFragment, FollowArtistsFragment } from '#/api/fragments/users.generated'

/** What the hooks of all tabs know of who is looking; the side menu shows it. */
export type TabViewer = {
  user?: CurrentUserFragment | null
  isArtist?: boolean
  followArtists?: FollowArtistsFragment | null
  memberArtists?: readonly MemberArtistFragment[] | null
}

/** The avatar button at the left of a tab's header, with the side menu that it opens. */
export function SideMenuButton(_: { viewer: TabViewer; badge?: boolean }) {
  return null
}
