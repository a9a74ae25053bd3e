import { useEffect, useEffectEvent, useState } from 'react'
import { getRedirectAfterLogin } from '#/shell/device/preferences'
import { appHistory } from '#/shell/navigation/history'
import { generatePath, routes } from '#/shell/navigation/routes'
import { toAppPath } from '#/shell/navigation/toAppPath'

const home = routes.GlobalHome

/** Where a user who was signed in already goes on from the pages for guests; null until it is known. */
export function useStartTarget(isConsole: boolean) {
  const [target, setTarget] = useState<string | null>(null)
  const start = useEffectEvent(async () => {
    const { pathname } = appHistory.getLocation()
    const stored = await getRedirectAfterLogin().catch(() => ({ value: null }))
    if (isConsole && (pathname === home || pathname === '/')) {
      appHistory.push(generatePath(routes.ConsoleDashboard))
      setTarget(home)
    } else setTarget(toAppPath(stored.value) ?? home)
  })
  useEffect(() => {
    void start()
  }, [])
  return target
}
