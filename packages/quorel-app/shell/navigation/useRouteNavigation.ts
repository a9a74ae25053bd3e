import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useReducer,
  useSyncExternalStore,
} from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { goBack } from './goBack'
import { type AppLocation, appHistory, type Destination, getPlace } from './history'
import { isLeaving } from './leaving'
import type { RouteParams } from './matchPath'
import { generatePath, generateQueryPath, routeNames, routes } from './routes'
import type { RouteKey } from './routeTable'

type MatchedRoute = { routeKey?: RouteKey; params: RouteParams }

/** The route that the router matched, for everything below it. */
export const MatchedRouteContext = createContext<MatchedRoute>({ params: {} })

export function useRouteTitle() {
  const { routeKey } = useContext(MatchedRouteContext)
  return routeKey ? routeNames[routeKey] : ''
}

/** By its route: not every path of the console says so, and an id in a fan's path may. */
export const useIsConsolePage = () => !!useContext(MatchedRouteContext).routeKey?.startsWith('Console')

/** Where a page will be that is drawn ahead of its tap. It stays when the page is shown. */
export const AheadContext = createContext<AppLocation | undefined>(undefined)

/** Whether the page is still to be shown. */
const isAhead = (location?: AppLocation) => !!location && location === getPlace().ahead
export const useIsAhead = () => isAhead(useContext(AheadContext))

export function useLocation(): AppLocation {
  const ahead = useContext(AheadContext)
  // A store's change is always drawn in one go; a change of state can be a transition.
  const [, redraw] = useReducer((count) => count + 1, 0)
  const subscribe = useCallback(
    (onChange: () => void) => appHistory.subscribe((isFollowing) => (isFollowing ? redraw() : onChange())),
    [],
  )
  return useSyncExternalStore(subscribe, () => (ahead && isAhead(ahead) ? ahead : appHistory.getLocation()))
}

const isStandalone = runtimeConfig.applicationType === 'standalone'

/** Where the screen is, and the ways to another one. */
export function useRouteNavigation() {
  const location = useLocation()
  const { params } = useContext(MatchedRouteContext)
  const router = useMemo(() => {
    const query: Partial<Record<string, string>> = {
      ...Object.fromEntries(new URLSearchParams(location.search)),
      ...params,
    }
    const visit = appHistory.getVisit() + (isAhead(location) ? 1 : 0)
    return {
      push: (to: Destination, state?: unknown) => appHistory.push(to, state),
      replace: appHistory.end,
      follow: appHistory.follow,
      goBack: (fallback?: string) => goBack(isStandalone ? undefined : params.artistId, fallback),
      pathname: location.pathname,
      /** For a step after a wait: whoever has left meanwhile, or has opened the page anew, isn't taken elsewhere. */
      isHere: () => !isLeaving() && appHistory.getVisit() === visit,
      query,
    }
  }, [location, params])
  return { router, location, routerPages: routes, routerNames: routeNames, generatePath, generateQueryPath }
}

/** Calls back after the first display and after every change of location. */
export function useLocationChange(callback: (change: { location: AppLocation }) => void) {
  const location = useLocation()
  const onChange = useEffectEvent(callback)
  useEffect(() => onChange({ location }), [location])
}

/** Calls back when the location changes, before the next page is drawn: for what must not outlast its page. */
export function useLocationLeft(callback: () => void) {
  const onLeft = useEffectEvent(callback)
  useEffect(() => appHistory.subscribe(() => onLeft()), [])
}

export const useCurrentPathname = (): string | null => useLocation().pathname
