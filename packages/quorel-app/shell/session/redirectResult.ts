import { getAdditionalUserInfo, TwitterAuthProvider, type UserCredential } from '@firebase/auth'
import { appleProviderId, twitterProviderId, twitterTokens } from './socialSignIn'
import { type AuthUser, toAuthUser } from './user'

export type SignInResult = {
  providerId: 'twitter' | 'apple'
  user: AuthUser
  credential: { oauthToken: string; oauthTokenSecret: string } | null
  additionalUserInfo?: { accountId: string; displayName: string; introduction: string; profileUrl: string }
}

// The part of a user id that makes a first account id.
const accountIdStart = 20

const text = (value: unknown) => (typeof value === 'string' ? value : '')

export function toSignInResult(result: UserCredential | null): SignInResult | null {
  if (!result?.user) return null
  const user = toAuthUser(result.user)
  const info = getAdditionalUserInfo(result)

  if (result.providerId === twitterProviderId) {
    const credential = TwitterAuthProvider.credentialFromResult(result)
    if (!credential) throw new Error('authenticationFailed')
    const profile = info?.profile ?? {}
    return {
      providerId: 'twitter',
      user,
      credential: twitterTokens(credential),
      additionalUserInfo: {
        accountId: text(profile.screen_name).toLowerCase(),
        displayName: text(profile.name),
        introduction: text(profile.description),
        profileUrl: text(profile.profile_image_url_https),
      },
    }
  }

  if (result.providerId === appleProviderId) {
    if (!info?.isNewUser) return null
    const accountId = user.uid.slice(accountIdStart).toLowerCase()
    return {
      providerId: 'apple',
      user,
      credential: null,
      additionalUserInfo: {
        accountId,
        displayName: user.displayName || accountId,
        introduction: '',
        profileUrl: '',
      },
    }
  }

  throw new Error('no provider.')
}
