import { useApolloClient } from '@apollo/client/react'
import Box from '@mui/material/Box'
import {
  Activity,
  type ReactNode,
  Suspense,
  startTransition,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BarKeeper } from '#/components/layout/keptBar'
import { LoadingImage } from '#/components/lists/LoadingImage'
import { tryBack } from '#/shell/navigation/goBack'
import { type AppLocation, appHistory, getPlace, subscribeToPlace } from '#/shell/navigation/history'
import { isLate, subscribeToLeaving } from '#/shell/navigation/leaving'
import { useScrollPosition } from '#/shell/navigation/scroll'
import { AheadContext, MatchedRouteContext, useLocation } from '#/shell/navigation/useRouteNavigation'
import { PageBoundary } from './PageBoundary'
import { pageView, preparePage, prepareTabsWhenIdle } from './pageViews'
import { pageIdentity, type Resolution, resolveRoute, type Viewer } from './resolveRoute'
import type { RouteList } from './routeLists'
import { useSpokenTitle } from './useSpokenTitle'

const noRoute = { params: {} }

type Route = Extract<Resolution, { routeKey: unknown }>

const routeOf = (resolution: Resolution): Route | null =>
  'page' in resolution && resolution.page ? resolution : null

/** What was drawn ahead is for its own tap: a step back to the same page must find it as it was left. */
const drawingOf = (identity: string | null | undefined, { isDrawnAhead, key }: AppLocation) =>
  isDrawnAhead ? `${identity} ${key}` : identity

type RouteSwitchProps = { list: RouteList; viewer: Viewer; notFound?: ReactNode }

/** Draws the page of the current path, or moves the viewer on. */
export function RouteSwitch({
  list,
  viewer,
  notFound = <NotFoundPage useNextRouter={false} />,
}: RouteSwitchProps) {
  const location = useLocation()
  const { pathname } = location
  // One record for each path: a page that was drawn ahead is shown with the very same one.
  const resolve = useMemo(() => {
    const known = new Map<string, Resolution>()
    return (path: string) => {
      const resolution = known.get(path) ?? resolveRoute(list, path, viewer)
      known.set(path, resolution)
      return resolution
    }
  }, [list, viewer])
  const resolution = resolve(pathname)
  const ahead = useSyncExternalStore(subscribeToPlace, () => getPlace().ahead)
  const redirect = 'redirect' in resolution ? resolution.redirect : null
  const route = routeOf(resolution)
  const next = ahead && routeOf(resolve(ahead.pathname))
  const identity = route && pageIdentity(route)
  const [opened, setOpened] = useState({ identity, location })
  if (opened.identity !== identity) setOpened({ identity, location })
  const isReady = useFirstPage(list, viewer, pathname)
  useScrollPosition()
  useSpokenTitle(redirect ? undefined : (identity ?? pathname))

  useLayoutEffect(() => {
    // Before there is a page, none stays until the next one can be drawn.
    if (isReady)
      appHistory.prepareWith((next, isOpening) => preparePage(list, next.pathname, viewer, isOpening))
  }, [isReady, list, viewer])

  useLayoutEffect(() => {
    if (!redirect) return
    // Whoever logs in from a page finds it as they left it.
    if (appHistory.isBefore(redirect)) tryBack(redirect)
    else appHistory.replace(redirect, { from: location })
  }, [redirect, location])

  if (!isReady) return null
  if (redirect) return <LateSign />
  const nextIdentity = next && pageIdentity(next)
  return (
    <MatchedRouteContext value={route ?? noRoute}>
      <LateSign />
      <PageBoundary place={location}>
        <BarKeeper>
          {route ? (
            <PageAt key={drawingOf(identity, opened.location)} route={route} location={location} />
          ) : (
            notFound
          )}
          {next && nextIdentity !== identity && (
            <PageAt key={drawingOf(nextIdentity, ahead)} route={next} location={ahead} isAhead />
          )}
        </BarKeeper>
      </PageBoundary>
    </MatchedRouteContext>
  )
}

/** A page that is drawn ahead can't be seen and has no effects yet; if it breaks, the present one doesn't. */
function PageAt({ route, location, isAhead }: { route: Route; location: AppLocation; isAhead?: boolean }) {
  const [ahead] = useState(isAhead ? location : undefined)
  const Page = pageView(route.page)
  // The tap that shows the page doesn't draw it again.
  const page = useMemo(() => <Page />, [Page])
  return (
    <Activity mode={isAhead ? 'hidden' : 'visible'}>
      <AheadContext value={ahead}>
        <MatchedRouteContext value={route}>
          <PageBoundary place={isAhead ? null : location}>
            <Suspense fallback={<LatePage />}>{page}</Suspense>
          </PageBoundary>
        </MatchedRouteContext>
      </AheadContext>
    </Activity>
  )
}

const LatePage = () => (
  <Box sx={{ display: 'grid', placeItems: 'center', minHeight: '100dvh' }}>
    <LoadingImage />
  </Box>
)

// Over the old page, while the next one's code is on its way.
const LateSign = () =>
  useSyncExternalStore(subscribeToLeaving, isLate) && (
    <Box
      sx={{
        position: 'fixed',
        inset: 0,
        zIndex: 'tooltip',
        display: 'grid',
        placeItems: 'center',
        pointerEvents: 'none',
      }}
    >
      <LoadingImage />
    </Box>
  )

// The first page's code is there before anything is drawn; the tabs follow when there is time.
function useFirstPage(list: RouteList, viewer: Viewer, pathname: string) {
  const fetchPage = () => ({ pathname, code: preparePage(list, pathname, viewer, true) })
  const [first, setFirst] = useState(fetchPage)
  const [isFetched, setFetched] = useState(false)
  const isReady = isFetched || !first.code
  // Whoever goes back by then gets that page, even if the first one can't be had.
  if (!isReady && first.pathname !== pathname) setFirst(fetchPage())
  useEffect(() => {
    let isWanted = true
    void first.code?.then(() => isWanted && startTransition(() => setFetched(true)))
    return () => {
      isWanted = false
    }
  }, [first])
  const client = useApolloClient()
  useEffect(() => {
    if (isReady && import.meta.env.PROD) return prepareTabsWhenIdle(list, viewer, client)
  }, [isReady, list, viewer, client])
  return isReady
}
