import { describe, expect, it } from 'vitest'
import { organizationRoutes, type RouteKey, standaloneRoutes } from '../navigation/routeTable'
import { pageIdentity, resolveRoute, type Viewer } from './resolveRoute'
import { createRouteList, createWebConsoleList, type RouteList } from './routeLists'

const organizationRouteList = createRouteList(organizationRoutes)
const standaloneRouteList = createRouteList(standaloneRoutes)
const webConsoleRouteList = createWebConsoleList()

const modules = { liveStream: true, mission: true, campaign: true }
const visitor: Viewer = {
  hasAccount: false,
  isSigned: false,
  isConsole: false,
  targetPath: '/wallet',
  modules,
}
const guest = { ...visitor, hasAccount: true }
const fan = { ...guest, isSigned: true }
const artist = { ...fan, isConsole: true }

const fill = (path: string) =>
  path
    .replace(/\/:\w+(\([^)]*\))?\?/g, '')
    .replace(/:(\w+)(\((\w+)[^)]*\))?/g, (_, name, __, first) => first ?? name)

function describeOutcome(list: RouteList, path: string, viewer: Viewer) {
  const found = resolveRoute(list, path, viewer)
  if ('redirect' in found) return found.redirect.startsWith('/login?') ? 'login' : found.redirect
  return found.page ?? '404'
}

function describeRouter(list: RouteList, table: Record<RouteKey, { path: string }>) {
  const lines = Object.entries(table).map(([key, { path }]) => {
    const address = fill(path)
    const outcomes = [visitor, guest, fan, artist].map((viewer) => describeOutcome(list, address, viewer))
    return `${key}: ${outcomes.map((outcome) => (outcome === key ? 'page' : outcome)).join(' ')}`
  })
  return `route: visitor guest fan artist\n${lines.join('\n')}\n`
}

describe('every route for everybody', () => {
  it('with many artists', async () => {
    await expect(describeRouter(organizationRouteList, organizationRoutes)).toMatchFileSnapshot(
      'routers.organization.txt',
    )
  })
  it('with one artist', async () => {
    await expect(describeRouter(standaloneRouteList, standaloneRoutes)).toMatchFileSnapshot(
      'routers.standalone.txt',
    )
  })
})

const off = { liveStream: false, mission: true, campaign: false }

it.each([
  [
    'order: orders before an item',
    organizationRouteList,
    '/console/items/itemOrders',
    artist,
    'ConsoleItemOrders',
  ],
  [
    'order: receipts so far',
    organizationRouteList,
    '/console/events/e/collections/c/ticketReceives/history',
    artist,
    'ConsoleTicketReceives',
  ],
  [
    'order: one receipt',
    organizationRouteList,
    '/console/events/e/collections/c/ticketReceives/u',
    artist,
    'ConsoleTicketReceiveDetail',
  ],
  ['order: a new thread of one artist', standaloneRouteList, '/threads/create', fan, 'ArtistThreadCreate'],
  ['an optional tab', organizationRouteList, '/campaign-events/mission', fan, 'GlobalEvents'],
  ['a value that the tab does not have', organizationRouteList, '/campaign-events/other', fan, '404'],
  ['a slash at the end and other letter case', organizationRouteList, '/SIGNUP/', fan, 'SignUp'],
  ['an empty id', organizationRouteList, '/items//serials/s', fan, '404'],
  ["an artist's path with one artist", standaloneRouteList, '/artists/a/home', fan, '404'],
  ['live streams off', organizationRouteList, '/live/l', { ...fan, modules: off }, '404'],
  ['live console off', organizationRouteList, '/console/live/setting', { ...artist, modules: off }, '404'],
  [
    'events need missions and campaigns',
    standaloneRouteList,
    '/campaign-events',
    { ...fan, modules: off },
    '404',
  ],
  ['a target for guests only', organizationRouteList, '/login', { ...fan, targetPath: '/top?x=1' }, '/home'],
  [
    'a target in the console',
    organizationRouteList,
    '/login',
    { ...fan, targetPath: '/console/dashboard' },
    '/home',
  ],
  ['a target that leads to one', organizationRouteList, '/login', { ...fan, targetPath: '/' }, '/home'],
  ['web console: sign-in', webConsoleRouteList, '/login', visitor, 'Login'],
  ['web console: the way back', webConsoleRouteList, '/console/deliveries', visitor, 'login'],
  ['web console: a page of the application', webConsoleRouteList, '/home', visitor, '404'],
  [
    'web console: a path without its word',
    webConsoleRouteList,
    '/events/e/collections/c/quantityManagement',
    visitor,
    '404',
  ],
])('%s', (_, list, path, viewer, outcome) => {
  expect(describeOutcome(list, path, viewer)).toBe(outcome)
})

it('comes back from the login page to the path alone', () => {
  expect(resolveRoute(organizationRouteList, '/ownedItems/a%2Fb', visitor)).toEqual({
    redirect: '/login?redirectUri=%2FownedItems%2Fa%252Fb',
  })
  expect(resolveRoute(organizationRouteList, '/ownedItems/a%2Fb', fan)).toMatchObject({
    params: { itemId: 'a/b' },
  })
})

it.each([
  ['/artists/a/home', '/artists/b/home', 'starts anew'],
  ['/artists/a/gachas/1', '/artists/a/gachas/2', 'stays'],
  ['/artists/a/gallery', '/artists/a/gallery/videos', 'stays'],
  ['/gachas/1/completed/1', '/gachas/1/completed/2', 'starts anew'],
  ['/threads/t/comments/1', '/threads/t/comments/2', 'starts anew'],
  ['/manage/resales', '/manage/resales/purchased', 'stays'],
  ['/itemMulti/m', '/itemMulti/m/complete', 'stays'],
])('from %s to %s the page %s', (from, to, expected) => {
  const [before, after] = [from, to].map((path) => {
    const found = resolveRoute(organizationRouteList, path, fan)
    return 'routeKey' in found && pageIdentity(found)
  })
  expect(before && after && (before === after ? 'stays' : 'starts anew')).toBe(expected)
})
