import { demoUids } from '../../../local-services/accounts.ts'
import { compilePath } from '../../shell/navigation/matchPath'
import { organizationRoutes, type RouteKey, standaloneRoutes } from '../../shell/navigation/routeTable'
import { type Visit, visits } from '../routes/addresses'
import { linksTo } from '../routes/links'
import { walkRoutes } from '../routes/walk'
import { serveBuild } from '../serveBuild'

const absent: RouteKey[] = [
  'GlobalArtist',
  'ArtistSearch',
  'GlobalCollections',
  'AutoFollowSettings',
  'SignUpArtist',
  'ProfileInputArtist',
  'MailAuthArtist',
  'OwnedItemNftItems',
  'OwnedItemNftItemDetail',
]

/** The artist's pages stand at the top level. */
function moved(key: RouteKey, address: Visit['address']) {
  const [from, to] = [organizationRoutes[key].path, standaloneRoutes[key].path]
  if (from === to || typeof address !== 'string') return address
  const [path = '', query] = address.split('?')
  const params = compilePath(from)(path) ?? {}
  return to.replace(/:(\w+)\??/g, (_, name: string) => params[name] ?? '') + (query ? `?${query}` : '')
}

const soloVisits = (Object.entries(visits) as [RouteKey, Visit][])
  // The console is the same for every tenant.
  .filter(([key]) => !key.startsWith('Console') || key === 'ConsoleDashboard')
  .map(([key, visit]) => [
    key,
    { ...visit, address: moved(key, visit.address), isNotFound: visit.isNotFound || absent.includes(key) },
  ])

const served = serveBuild({ QUOREL_TENANT: 'solo', QUOREL_ARTIST_ID: demoUids.artist })

walkRoutes(Object.fromEntries(soloVisits), {
  origin: () => served.address,
  table: standaloneRoutes,
  inspect: linksTo(absent.map((key) => standaloneRoutes[key].path)),
})
