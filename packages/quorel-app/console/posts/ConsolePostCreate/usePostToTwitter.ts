import { useEffect, useState } from 'react'
import { useTwitterIntegration } from '#/components/integrations/useTwitterIntegration'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isPostingToTwitterHidden } from '#/shell/config/tenantTraits'
import { isNativeApp } from '#/shell/device/platform'
import { getInputPostOptions } from '#/shell/device/preferences'
import { openLink } from '#/shell/navigation/openLink'
import { routes } from '#/shell/navigation/routes'

export function usePostToTwitter() {
  const { connected, connectTwitter } = useTwitterIntegration()
  const [wasOn, setWasOn] = useState(false)
  useEffect(() => void getInputPostOptions().then(({ withTwitter }) => setWasOn(!!withTwitter)), [])
  const isOffered = runtimeConfig.platform.includes('web') && !isPostingToTwitterHidden()

  return {
    isOffered,
    connected,
    /**
     * Untouched, the toggle is as with the last post. It needs the link, but on a phone: that links in the
     * browser, and learns of it later.
     */
    isOn: (chosen?: boolean) =>
      isOffered && (chosen === undefined ? wasOn && connected : chosen && (connected || isNativeApp())),
    connect: async () =>
      isNativeApp() ? openLink(runtimeConfig.domain + routes.Integrations) : connectTwitter(),
  }
}

export type PostToTwitter = ReturnType<typeof usePostToTwitter>
