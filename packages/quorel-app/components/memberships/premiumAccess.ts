import type { PatronDetailFragment } from '#/api/fragments/memberships.generated'
import type { CurrentUserFragment } from '#/api/fragments/users.generated'

// What a guest is answered has neither field.
type Patron = Partial<Pick<PatronDetailFragment, 'isPersonalInformationRequired'>> | null | undefined

interface Content {
  isPremium: boolean | null
  /** Without it, members may see what is for members only. */
  isAccessible?: boolean | null
  artist: { patron?: Patron } | null
}
type Viewer = Partial<Pick<CurrentUserFragment, 'isMembershipPersonalInformationRequired'>> | null | undefined

/** The membership asks for personal information, and its member hasn't given it yet. */
export const owesInformation = (patron: Patron, user: Viewer) =>
  !!patron?.isPersonalInformationRequired && !!user?.isMembershipPersonalInformationRequired

/** What members-only content shows: itself, why it is closed, or what a member still has to fill in. */
export type PremiumAccess = 'open' | 'membersOnly' | 'personalInformation'

export function accessOf(isAccessible: boolean, owesInformation: boolean): PremiumAccess {
  if (!isAccessible) return 'membersOnly'
  return owesInformation ? 'personalInformation' : 'open'
}

export function premiumAccess(content: Content, user: Viewer): PremiumAccess {
  const patron = content.artist?.patron
  return accessOf(
    content.isAccessible ?? (!content.isPremium || !!patron),
    !!content.isPremium && owesInformation(patron, user),
  )
}
