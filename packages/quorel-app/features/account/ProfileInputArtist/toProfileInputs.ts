import type { ArtistUpdateArtistProfileInput } from '#/schema/types.generated'
import type { ArtistSignUpInput } from '#/shell/device/preferences'

export type ArtistProfileInput = { avatarPath: string; displayName: string; accountId: string }

/** What the sign-up asked for wins. Nothing that is empty overwrites the profile of an older account. */
export const toProfileInputs = (
  signUp: ArtistSignUpInput,
  { avatarPath, displayName, accountId }: ArtistProfileInput,
): ArtistUpdateArtistProfileInput => ({
  displayName: signUp.displayName || displayName || undefined,
  accountId: signUp.accountId || accountId || undefined,
  introduction: signUp.accountId ? '' : undefined,
  avatarPath,
})
