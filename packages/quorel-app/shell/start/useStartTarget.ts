import { useApolloClient } from '@apollo/client/react'
import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { getRedirectAfterLogin } from '#/shell/device/preferences'
import { appHistory } from '#/shell/navigation/history'
import { generatePath, routes } from '#/shell/navigation/routes'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { isBackFromProvider } from '#/shell/session/storedUser'
import { useAuth } from '#/shell/session/useAuth'

const home = routes.GlobalHome
const socialReturnPaths: string[] = [
  home,
  routes.Login,
  routes.SignUp,
  routes.MailRegister,
  routes.ConsoleDashboard,
]

/** Where a user who was signed in already goes on from the pages for guests; null until it is known. */
export function useStartTarget(isConsole: boolean) {
  const [target, setTarget] = useState<string | null>(null)
  const client = useApolloClient()
  const { getRedirectResult } = useAuth()

  const findTarget = async (pathname: string) => {
    const stored = await getRedirectAfterLogin()
    if (isBackFromProvider && socialReturnPaths.includes(pathname)) {
      const { saveSocialUserInfo } = await import('#/features/account/saveSocialUserInfo')
      await saveSocialUserInfo(client, await getRedirectResult())
    }
    if (!isConsole || (pathname !== home && pathname !== '/')) return toAppPath(stored.value) ?? home
    // A link that has started the application opens its own page.
    if (appHistory.getLocation().pathname === pathname) appHistory.push(generatePath(routes.ConsoleDashboard))
    return home
  }
  const start = useEffectEvent(() =>
    findTarget(appHistory.getLocation().pathname)
      .catch(() => home)
      // The first page follows from it, and is so drawn in slices.
      .then((found) => startTransition(() => setTarget(found))),
  )
  useEffect(() => {
    void start()
  }, [])
  return target
}
