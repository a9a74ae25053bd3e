import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { getStoredLanguage, setStoredLanguage } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import { SettingsDocument } from './Setting.generated'

export const useSettings = createPageHook(() => {
  const { data } = useQuery(SettingsDocument)
  const { signOut } = useAuth()
  const { showError } = useMessage()
  const { router } = useRouteNavigation()

  async function onLogout() {
    try {
      const language = await getStoredLanguage()
      await signOut()
      // A visitor can't choose it again.
      if (language) await setStoredLanguage(language)
      router.replace(generatePath(routes.Top))
    } catch (error) {
      showError(error)
    }
  }

  return {
    state: {
      isMembershipPersonalInformationRequired: !!data?.user?.isMembershipPersonalInformationRequired,
    },
    actions: { onLogout },
  }
})
