import { useApolloClient } from '@apollo/client/react'
import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { getRedirectAfterLogin } from '#/shell/device/preferences'
import { appHistory } from '#/shell/navigation/history'
import { generatePath, routes } from '#/shell/navigation/routes'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { outsideAnswer } from '#/shell/session/outsideAnswer'
import { useAuth } from '#/shell/session/useAuth'

const home = routes.GlobalHome
const socialReturnPaths: string[] = [
  home,
  routes.Login,
  routes.SignUp,
  routes.MailRegister,
  routes.ConsoleDashboard,
]

const readTarget = async () => toAppPath((await getRedirectAfterLogin()).value) ?? home

let begun: string | null = null

/** Awaited before the first drawing, which would otherwise be an empty one. */
export const readStartTarget = () =>
  readTarget().then(
    (target) => {
      begun = target
    },
    () => undefined,
  )

const loadSocialReturn = () => import('#/features/account/saveSocialUserInfo')

const isHome = (pathname: string) => pathname === home || pathname === '/'

/** Where a user who was signed in already goes on from the pages for guests; null until it is known. */
export function useStartTarget(isConsole: boolean) {
  const [target, setTarget] = useState(() =>
    outsideAnswer.isFromProvider || (isConsole && isHome(appHistory.getLocation().pathname)) ? null : begun,
  )
  const client = useApolloClient()
  const { getRedirectResult } = useAuth()

  const findTarget = async (pathname: string) => {
    const stored = await readTarget()
    if (outsideAnswer.isFromProvider && socialReturnPaths.includes(pathname)) {
      const { saveSocialUserInfo } = await loadSocialReturn()
      await saveSocialUserInfo(client, await getRedirectResult())
    }
    if (!isConsole || !isHome(pathname)) return stored
    // A link that has started the application opens its own page.
    if (appHistory.getLocation().pathname === pathname) appHistory.push(generatePath(routes.ConsoleDashboard))
    return home
  }
  const start = useEffectEvent(() => {
    // A later sign-in may lead elsewhere.
    begun = null
    if (outsideAnswer.isForAnother) void loadSocialReturn().then(({ tellOfAnother }) => tellOfAnother())
    if (target !== null) return
    findTarget(appHistory.getLocation().pathname)
      .catch(() => home)
      // The first page follows from it, and is so drawn in slices.
      .then((found) => startTransition(() => setTarget(found)))
  })
  useEffect(() => start(), [])
  return target
}
