import { registerPlugin } from '@capacitor/core'
import {
  type AuthCredential,
  browserPopupRedirectResolver,
  getAdditionalUserInfo,
  OAuthProvider,
  reauthenticateWithCredential,
  reauthenticateWithPopup,
  signInWithCredential,
  signInWithPopup,
  TwitterAuthProvider,
  type User,
} from '@firebase/auth'
import { currentPlatform, isNativeApp } from '#/shell/device/platform'
import { getBackendAuth } from '#/shell/services/backend'

export const appleProviderId = 'apple.com'
export const twitterProviderId = TwitterAuthProvider.PROVIDER_ID

type SocialProvider = 'apple' | 'twitter'
type Profile = Record<string, unknown>

type NativeResult = {
  credential?: { idToken?: string; nonce?: string; accessToken?: string; secret?: string } | null
  additionalUserInfo?: { profile?: Profile } | null
}

const nativeSignIn = registerPlugin<{
  signInWithApple: (options: { skipNativeAuth: boolean; scopes: string[] }) => Promise<NativeResult>
  signInWithTwitter: (options: { skipNativeAuth: boolean }) => Promise<NativeResult>
}>('FirebaseAuthentication')

const scopes = () => (currentPlatform() === 'ios' ? ['email', 'name'] : [])

const providers = {
  apple: () => {
    const provider = new OAuthProvider(appleProviderId)
    for (const scope of scopes()) provider.addScope(scope)
    return provider
  },
  twitter: () => new TwitterAuthProvider(),
}

const askPhone: Record<SocialProvider, () => Promise<{ credential: AuthCredential; profile?: Profile }>> = {
  apple: async () => {
    const { credential } = await nativeSignIn.signInWithApple({ skipNativeAuth: true, scopes: scopes() })
    const { idToken, nonce: rawNonce } = credential ?? {}
    return { credential: new OAuthProvider(appleProviderId).credential({ idToken, rawNonce }) }
  },
  twitter: async () => {
    const { credential, additionalUserInfo } = await nativeSignIn.signInWithTwitter({ skipNativeAuth: false })
    return {
      credential: TwitterAuthProvider.credential(credential?.accessToken ?? '', credential?.secret ?? ''),
      profile: additionalUserInfo?.profile,
    }
  },
}

// The phone asks its own sign-in dialog, a browser opens the provider's window.
export async function signInWithSocialProvider(provider: SocialProvider) {
  if (!isNativeApp()) {
    const result = await signInWithPopup(
      getBackendAuth(),
      providers[provider](),
      browserPopupRedirectResolver,
    )
    return {
      user: result.user,
      profile: getAdditionalUserInfo(result)?.profile ?? {},
      tokens: twitterTokens(TwitterAuthProvider.credentialFromResult(result)),
    }
  }
  const { credential, profile = {} } = await askPhone[provider]()
  const { user } = await signInWithCredential(getBackendAuth(), credential)
  return { user, profile, tokens: twitterTokens(credential) }
}

export function twitterTokens(credential: AuthCredential | null) {
  const { accessToken = '', secret = '' } = (credential ?? {}) as { accessToken?: string; secret?: string }
  return { oauthToken: accessToken, oauthTokenSecret: secret }
}

export async function reauthenticateWithSocialProvider(user: User) {
  const linked = user.providerData.map(({ providerId }) => providerId)
  const provider = linked.includes(twitterProviderId)
    ? 'twitter'
    : linked.includes(appleProviderId)
      ? 'apple'
      : undefined
  if (!provider) return
  if (isNativeApp()) await reauthenticateWithCredential(user, (await askPhone[provider]()).credential)
  else await reauthenticateWithPopup(user, providers[provider](), browserPopupRedirectResolver)
}
