import { useApolloClient } from '@apollo/client/react'
import { Browser } from '@capacitor/browser'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { SaveOauthTokenDocument } from '#/api/operations/account.generated'
import { blocksTwitterWindow, useDeviceInfo } from '#/components/device/deviceInfo'
import { useMessage, useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { isNativeApp } from '#/shell/device/platform'
import { useAuth } from '#/shell/session/useAuth'
import { RemoveOauthTokenDocument } from './useTwitterIntegration.generated'

/**
 * The link between the account and X. Linking leaves the page for X's own; the hook completes it on the way back.
 * The actions show their failures themselves.
 */
export function useTwitterIntegration({ messages }: { messages?: { connected?: string } } = {}) {
  const { t } = useTranslator('integrations')
  const client = useApolloClient()
  const { showMessage, showError } = useMessage()
  const tries = useOwnMessages()
  const { deviceInfo } = useDeviceInfo()
  const { user, isBoundWithSNS, getRedirectResult, reloadUser, linkTwitter, unLinkTwitter } = useAuth()
  const [loading, setLoading] = useState(!isNativeApp())
  const link = user?.providers.find(({ providerId }) => providerId === 'twitter.com')

  async function whileLoading(work: () => Promise<void>) {
    setLoading(true)
    tries.withdraw()
    await work().catch(tries.showError)
    setLoading(false)
  }

  const completeLink = useEffectEvent(() =>
    whileLoading(async () => {
      const result = await getRedirectResult()
      if (!result?.credential) return
      const inputs = { providerId: result.providerId, ...result.credential }
      // The account is linked even if the token isn't taken.
      await Promise.all([
        client.mutate({ mutation: SaveOauthTokenDocument, variables: { inputs } }),
        reloadUser(),
      ])
      showMessage(messages?.connected ?? t('connectedTwitter'))
    }),
  )
  const hasAsked = useRef(false)
  useEffect(() => {
    if (!hasAsked.current && !isNativeApp()) void completeLink()
    hasAsked.current = true
  }, [])

  // A phone links in the browser above the application.
  useEffect(() => {
    const listener = Browser.addListener('browserFinished', () => void reloadUser().catch(showError))
    return () => void listener.then((handle) => handle.remove())
  }, [reloadUser, showError])

  return {
    loading,
    connected: !!link,
    displayName: link?.displayName ?? '',
    /** X is the only way in: without it the user would be locked out. */
    isBoundWithTwitter: isBoundWithSNS && !!link,
    async connectTwitter() {
      if (blocksTwitterWindow(deviceInfo)) showError(t('iOSOAuthMessage'))
      else await linkTwitter().catch(showError)
    },
    disConnectTwitter: () =>
      whileLoading(async () => {
        await unLinkTwitter().catch((error) => {
          // An earlier try got this far, and the service still holds the token.
          if (serviceFailure(error).code !== 'auth/no-such-provider') throw error
        })
        await client.mutate({ mutation: RemoveOauthTokenDocument, variables: { providerId: 'twitter' } })
        showMessage(t('disConnectTwitter'))
        await reloadUser()
      }),
  }
}
