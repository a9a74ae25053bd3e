import { useApolloClient } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { SaveOauthTokenDocument } from '#/api/operations/account.generated'
import { getBrowserName } from '#/components/device/deviceInfo'
import { useMessage } from '#/i18n/messages'
import { setCredential } from '#/shell/device/preferences'
import type { BeforePublish } from '#/shell/session/authOperations'
import { loadIdentity } from '#/shell/session/loadIdentity'
import type { SignInResult } from '#/shell/session/redirectResult'
import { appleProviderId, twitterProviderId } from '#/shell/session/socialSignIn'
import { useAuth } from '#/shell/session/useAuth'

type SocialProviderId = typeof appleProviderId | typeof twitterProviderId

type Steps = {
  onStart?: (provider: SocialProviderId) => void
  before: BeforePublish
  onSuccess: (provider: SocialProviderId) => void
  onFailure: (provider: SocialProviderId) => void
}

/** Sign-in through Apple and X, for the login page and the sign-up page. Shows its own failures. */
export function useSocialSignIn({ onStart, before, onSuccess, onFailure }: Steps) {
  const client = useApolloClient()
  const { signInWithApple, signInWithTwitter } = useAuth()
  const { showError, handleClose } = useMessage()
  const [loading, setLoading] = useState(false)

  // A provider's window opens only right after the tap: the library must be at work by then.
  useEffect(() => {
    loadIdentity()
      .then((identity) => identity.waitForIdentityUser(false))
      .catch(() => undefined)
  }, [])

  // The service takes the tokens of accounts with an address alone; the others wait for theirs to be verified.
  async function keepTokens({ user, providerId, credential }: SignInResult) {
    const inputs = { oauthToken: '', oauthTokenSecret: '', ...credential, providerId }
    if (!user.email) await setCredential(inputs)
    else client.mutate({ mutation: SaveOauthTokenDocument, variables: { inputs } }).catch(() => undefined)
  }

  const signInWith = (provider: SocialProviderId, signIn: () => Promise<void>) => async () => {
    setLoading(true)
    handleClose()
    onStart?.(provider)
    try {
      await signIn()
      onSuccess(provider)
    } catch (error) {
      onFailure(provider)
      showError(error, { browserName: getBrowserName() })
    } finally {
      setLoading(false)
    }
  }

  return {
    loading,
    onApple: signInWith(appleProviderId, () => signInWithApple(before)),
    onTwitter: signInWith(twitterProviderId, async () => keepTokens(await signInWithTwitter(before))),
  }
}
