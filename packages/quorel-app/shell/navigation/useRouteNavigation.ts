import { createContext, useContext, useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react'
import { goBack } from './goBack.ts'
import { type AppLocation, appHistory, type Destination } from './history.ts'
import { generatePath, generateQueryPath, routeNames, routes } from './routes.ts'
import { runtimeConfig } from './standIns.ts'

/** The parameters of the matched path, given by the router. */
export const RouteParamsContext = createContext<Record<string, string>>({})

export const useLocation = (): AppLocation =>
  useSyncExternalStore(appHistory.subscribe, appHistory.getLocation)

/** Where the screen is, and the ways to another one. */
export function useRouteNavigation() {
  const location = useLocation()
  const params = useContext(RouteParamsContext)
  const router = useMemo(
    () => ({
      push: (to: Destination, state?: unknown) => appHistory.push(to, state),
      replace: (to: Destination, state?: unknown) => appHistory.replace(to, state),
      goBack: (fallback?: string) => goBack(standalone ? undefined : params.artistId, fallback),
      pathname: location.pathname,
      query: { ...Object.fromEntries(new URLSearchParams(location.search)), ...params } as Record<
        string,
        string | undefined
      >,
    }),
    [location, params],
  )
  return { router, location, routerPages: routes, routerNames: routeNames, generatePath, generateQueryPath }
}

const standalone = runtimeConfig.applicationType === 'standalone'

/** Calls back after the first display and after every change of location. */
export function useLocationChange(callback: (change: { location: AppLocation }) => void) {
  const location = useLocation()
  const onChange = useEffectEvent(callback)
  useEffect(() => onChange({ location }), [location])
}

export const useCurrentPathname = (): string | null => useLocation().pathname
