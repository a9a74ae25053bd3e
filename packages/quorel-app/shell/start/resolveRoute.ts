import { compilePath, type RouteParams } from '../navigation/matchPath'
import type { RouteEntry, RouteKey } from '../navigation/routeTable'
import type { PageKey } from './pages'

export type Viewer = {
  /** Any account, a guest's too. */
  hasAccount: boolean
  isSigned: boolean
  isConsole: boolean
  /** Where a signed user goes on from the pages for guests. */
  targetPath: string
  /** Where somebody whose account is gone is led in place of the login. */
  farewellPath?: string | null
  modules: { liveStream: boolean; mission: boolean; campaign: boolean }
}

/** "moved" replaces the address with the path of the page. */
type Guard = 'open' | 'guestOnly' | 'signed' | 'anyUser' | 'moved'

/** The page of a tab route by the value of its parameter `tab`. */
export type TabPages = Record<string, PageKey>

/** Without a page the route shows the one of its own key. */
export type Route = readonly [
  guard: Guard,
  route: RouteKey | `/${string}`,
  page?: PageKey | TabPages,
  when?: (viewer: Viewer) => boolean,
]

export type RouteList = {
  guard: Guard
  route: RouteKey | `/${string}`
  page: PageKey | TabPages
  when?: (viewer: Viewer) => boolean
  match: (pathname: string) => RouteParams | null
}[]

type Resolution =
  { page: PageKey; routeKey: RouteKey; params: RouteParams } | { page: null } | { redirect: string }

export const createRouteList = (table: Record<RouteKey, RouteEntry>, routes: readonly Route[]): RouteList =>
  routes.map(([guard, route, page, when]) => ({
    guard,
    route,
    page: page ?? (route as PageKey),
    when,
    match: compilePath(route in table ? table[route as RouteKey].path : route),
  }))

function findRoute(list: RouteList, pathname: string, viewer: Viewer) {
  for (const entry of list) {
    if (entry.when && !entry.when(viewer)) continue
    const params = entry.match(pathname)
    if (params) return { ...entry, params }
  }
}

const toLogin = (pathname: string) => `/login?redirectUri=${encodeURIComponent(pathname)}`

// A target that is itself for guests only would send the user round in circles, and one that an artist has left
// behind may have no page for a fan.
function leaveGuestPages(list: RouteList, viewer: Viewer) {
  const [targetPathname = ''] = viewer.targetPath.split(/[?#]/)
  const guard = findRoute(list, targetPathname, viewer)?.guard
  return !guard || guard === 'guestOnly' || guard === 'moved' ? '/home' : viewer.targetPath
}

/** The page for a path, or where the viewer is sent instead. The first matching route wins. */
export function resolveRoute(list: RouteList, pathname: string, viewer: Viewer): Resolution {
  const found = findRoute(list, pathname, viewer)
  if (!found) return { page: null }
  const { guard, route, params } = found
  const page = typeof found.page === 'object' ? found.page[params.tab ?? ''] : found.page
  if (!page) return { page: null }

  if (guard === 'moved') return { redirect: `/${page.toLowerCase()}` }
  if (guard === 'guestOnly' && viewer.isSigned) return { redirect: leaveGuestPages(list, viewer) }
  if ((guard === 'signed' && !viewer.isSigned) || (guard === 'anyUser' && !viewer.hasAccount))
    return { redirect: viewer.farewellPath ?? toLogin(pathname) }
  return { page, routeKey: route.startsWith('/') ? page : (route as RouteKey), params }
}

/** They choose a view within one page. Every other parameter says what the page is about. */
const viewParams = ['tab', 'status', 'type']
/** These routes only add such a parameter to another route's page. */
const viewRoutes: Partial<Record<RouteKey, RouteKey>> = { ArtistGalleryTabs: 'ArtistGallery' }
/** On these pages a carousel chooses among records, and the address follows it. */
const slideParams: Partial<Record<RouteKey, string>> = { ArtistGachaDetail: 'gachaId' }

/** A page starts anew when this changes: nothing typed, chosen or opened for one record reaches the next. */
export const pageIdentity = ({ routeKey, params }: { routeKey: RouteKey; params: RouteParams }) =>
  JSON.stringify([
    viewRoutes[routeKey] ?? routeKey,
    Object.entries(params).filter(([name]) => !viewParams.includes(name) && name !== slideParams[routeKey]),
  ])
