import { compilePath, type RouteParams } from '../navigation/matchPath'
import {
  organizationRoutes,
  type PageKey,
  type RouteEntry,
  type RouteKey,
  type RouteTable,
} from '../navigation/routeTable'

type Route = RouteEntry & {
  key: RouteKey
  page: PageKey
  /** It exists for the organization's artists alone. */
  forArtists: boolean
  /** The path replaces the address. */
  movedTo?: string
  match: (pathname: string) => RouteParams | null
}

export type RouteList = readonly Route[]

const isConsole = (key: RouteKey) => key.startsWith('Console')

const toRoute = (key: RouteKey, entry: RouteEntry): Route => ({
  ...entry,
  key,
  page: (entry.page ?? key) as PageKey,
  forArtists: isConsole(key),
  match: compilePath(entry.path),
})

const listRoutes = (table: RouteTable) =>
  (Object.entries(table) as [RouteKey, RouteEntry][])
    .filter(([, { guard }]) => guard !== 'none')
    .map(([key, entry]) => toRoute(key, entry))

/** The whole application of a tenant. */
export const createRouteList = (table: RouteTable): RouteList => [
  { ...toRoute('Top', { ...table.Top, path: '/' }), movedTo: table.Top.path },
  ...listRoutes(table),
]

// Nobody who isn't signed in is led to them.
const forSignedAlone: RouteKey[] = ['ConsoleQuantityManagements', 'ConsoleEventCollectionReceiveTimeEdit']

/** What a visitor of a phone-only tenant finds on the web: the way to sign in, for artists. */
export const createWebConsoleList = (): RouteList =>
  listRoutes(organizationRoutes)
    .filter(({ key }) => key === 'Login' || (isConsole(key) && !forSignedAlone.includes(key)))
    .map((route) => ({ ...route, forArtists: false }))
