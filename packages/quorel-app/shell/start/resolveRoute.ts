import { isNarrower, type RouteParams } from '../navigation/matchPath'
import type { PageKey, RouteKey } from '../navigation/routeTable'
import type { RouteList } from './routeLists'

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

export type Resolution =
  { page: PageKey; routeKey: RouteKey; params: RouteParams } | { page: null } | { redirect: string }

/** Of all routes that match, the narrowest: a page such as "create" isn't taken for an id. */
function findRoute(list: RouteList, pathname: string, viewer: Viewer) {
  let found: (RouteList[number] & { params: RouteParams }) | undefined
  for (const route of list) {
    if (route.forArtists && !viewer.isConsole) continue
    if (route.needs?.some((module) => !viewer.modules[module])) continue
    const params = route.match(pathname)
    if (params && (!found || isNarrower(route.path, found.path))) found = { ...route, params }
  }
  return found
}

const toLogin = (pathname: string) => `/login?redirectUri=${encodeURIComponent(pathname)}`

// A target that is itself for guests only would send the user round in circles, and one that an artist has left
// behind may have no page for a fan.
function leaveGuestPages(list: RouteList, viewer: Viewer) {
  const [targetPathname = ''] = viewer.targetPath.split(/[?#]/)
  const guard = findRoute(list, targetPathname, viewer)?.guard
  return !guard || guard === 'guestOnly' ? '/home' : viewer.targetPath
}

/** The page for a path, or where the viewer is sent instead. */
export function resolveRoute(list: RouteList, pathname: string, viewer: Viewer): Resolution {
  const found = findRoute(list, pathname, viewer)
  if (!found) return { page: null }
  const { guard, key, page, params, movedTo } = found

  if (movedTo) return { redirect: movedTo }
  if (guard === 'guestOnly' && viewer.isSigned) return { redirect: leaveGuestPages(list, viewer) }
  if ((guard === 'signed' && !viewer.isSigned) || (guard === 'anyUser' && !viewer.hasAccount))
    return { redirect: viewer.farewellPath ?? toLogin(pathname) }
  return { page, routeKey: key, params }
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
