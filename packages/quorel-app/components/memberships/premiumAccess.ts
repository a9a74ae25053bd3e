interface Content {
  isPremium?: boolean | null
  /** Without it, members may see what is for members only. */
  isAccessible?: boolean | null
  artist?: { patron?: { isPersonalInformationRequired?: boolean | null } | null } | null
}
type Viewer = { isMembershipPersonalInformationRequired?: boolean | null } | null | undefined

/** What members-only content shows: itself, why it is closed, or what a member still has to fill in. */
export type PremiumAccess = 'open' | 'membersOnly' | 'personalInformation'

export function premiumAccess(content: Content, user: Viewer): PremiumAccess {
  const patron = content.artist?.patron
  if (!(content.isAccessible ?? (!content.isPremium || !!patron))) return 'membersOnly'
  const owesInformation =
    !!user?.isMembershipPersonalInformationRequired && !!patron?.isPersonalInformationRequired
  return content.isPremium && owesInformation ? 'personalInformation' : 'open'
}
