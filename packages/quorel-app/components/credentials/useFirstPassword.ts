import { blocksTwitterWindow, getBrowserName, useDeviceInfo } from '#/components/device/deviceInfo'
import { useTranslator } from '#/i18n/useTranslator'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useAuth } from '#/shell/session/useAuth'

/** Gives a password to an account that has only signed in through X or Apple. */
export function useFirstPassword() {
  const { user, linkEmail } = useAuth()
  const { deviceInfo } = useDeviceInfo()
  const { t } = useTranslator()
  return async (password: string) => {
    if (!user?.email) throw new Error(t('unregisteredPasswordSettings:unregisteredEmail'))
    if (blocksTwitterWindow(deviceInfo)) throw new Error(t('integrations:iOSOAuthMessage'))
    await linkEmail(user.email, password).catch((error) => {
      if (serviceFailure(error).code !== 'auth/popup-blocked') throw error
      // The provider confirms in a window of its own, and this text names the browser that blocked it.
      throw new Error(t('firebase:auth.errors.auth/popup-blocked', { browserName: getBrowserName() }))
    })
  }
}
