import { owesInformation } from '#/components/memberships/premiumAccess'
import type { NeedSettingPersonalUserSnackbarQuery } from './PersonalInfoReminder.generated'

type Answer = Pick<NeedSettingPersonalUserSnackbarQuery, 'user'> &
  Partial<Pick<NeedSettingPersonalUserSnackbarQuery, 'artist'>>

/** Decides on every answer whether to remind: once on the own profile, and once for each artist and need. */
export function createReminderRules() {
  const remindedFor = new Set<string>()
  let remindedOnProfile = false

  return ({ user, artist }: Answer, isOnMyProfile: boolean) => {
    if (user?.isMembershipPersonalInformationRequired && isOnMyProfile && !remindedOnProfile) {
      remindedOnProfile = true
      return true
    }
    if (!artist) return false
    // A membership may go on asking for what its member has handed in.
    if (!owesInformation(artist.patron, user)) {
      remindedFor.delete(artist.id)
      return false
    }
    if (remindedFor.has(artist.id)) return false
    remindedFor.add(artist.id)
    return true
  }
}
