import { useApolloClient } from '@apollo/client/react'
import Box from '@mui/material/Box'
import {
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
import { appHistory } from '#/shell/navigation/history'
import { isLate, subscribeToLeaving } from '#/shell/navigation/leaving'
import { useScrollPosition } from '#/shell/navigation/scroll'
import { MatchedRouteContext, useLocation } from '#/shell/navigation/useRouteNavigation'
import { PageBoundary } from './PageBoundary'
import { pageView, preparePage, prepareTabsWhenIdle } from './pageViews'
import { pageIdentity, resolveRoute, type Viewer } from './resolveRoute'
import type { RouteList } from './routeLists'
import { useSpokenTitle } from './useSpokenTitle'

const noRoute = { params: {} }

type RouteSwitchProps = { list: RouteList; viewer: Viewer; notFound?: ReactNode }

/** Draws the page of the current path, or moves the viewer on. */
export function RouteSwitch({
  list,
  viewer,
  notFound = <NotFoundPage useNextRouter={false} />,
}: RouteSwitchProps) {
  const location = useLocation()
  const { pathname } = location
  const resolution = useMemo(() => resolveRoute(list, pathname, viewer), [list, pathname, viewer])
  const redirect = 'redirect' in resolution ? resolution.redirect : null
  const route = 'page' in resolution && resolution.page ? resolution : null
  const ready = useFirstPage(list, viewer)
  useScrollPosition()
  useSpokenTitle(redirect ? undefined : route ? pageIdentity(route) : pathname)

  useLayoutEffect(() => {
    appHistory.prepareWith((next, isOpening) => preparePage(list, next.pathname, viewer, isOpening))
  }, [list, viewer])

  useLayoutEffect(() => {
    if (!redirect) return
    // Whoever logs in from a page finds it as they left it.
    if (appHistory.isBefore(redirect)) tryBack(redirect)
    else appHistory.replace(redirect, { from: location })
  }, [redirect, location])

  if (!ready) return null
  if (redirect) return <LateSign />
  const Page = route && pageView(route.page)
  return (
    <MatchedRouteContext value={route ?? noRoute}>
      <LateSign />
      <PageBoundary place={location}>
        <BarKeeper>
          <Suspense fallback={<LatePage />}>{Page ? <Page key={pageIdentity(route)} /> : notFound}</Suspense>
        </BarKeeper>
      </PageBoundary>
    </MatchedRouteContext>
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
    <Box sx={{ position: 'fixed', inset: 0, zIndex: 'tooltip', display: 'grid', placeItems: 'center' }}>
      <LoadingImage />
    </Box>
  )

// The first page's code is there before anything is drawn; the tabs follow when there is time.
function useFirstPage(list: RouteList, viewer: Viewer) {
  const [fetching] = useState(() => preparePage(list, appHistory.getLocation().pathname, viewer, true))
  const [ready, setReady] = useState(!fetching)
  useEffect(() => void fetching?.then(() => startTransition(() => setReady(true))), [fetching])
  const client = useApolloClient()
  useEffect(() => {
    if (ready && import.meta.env.PROD) return prepareTabsWhenIdle(list, viewer, client)
  }, [ready, list, viewer, client])
  return ready
}
