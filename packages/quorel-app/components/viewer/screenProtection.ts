import { PrivacyScreen } from '@capacitor/privacy-screen'
import { useEffect } from 'react'
import { isNativeApp } from '#/shell/device/platform'
import { reportError } from '#/shell/services/crashReporting'
import { countHolders } from './holders'

export const { hold: enableScreenProtection, release: disableScreenProtection } = countHolders((on) => {
  if (!isNativeApp()) return
  const switched = on ? PrivacyScreen.enable() : PrivacyScreen.disable()
  switched.catch((error) => reportError(error, 'screenProtection'))
})

/** The phone's privacy screen is on while any caller asks for it. */
export function useScreenProtection(isProtected: boolean) {
  useEffect(() => {
    if (!isProtected) return
    enableScreenProtection()
    return disableScreenProtection
  }, [isProtected])
}
