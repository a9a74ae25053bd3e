import { beforeAll } from 'vitest'
import { organizationRoutes, type RouteKey } from '../../shell/navigation/routeTable'
import { buildApplication } from '../build'
import { visits } from '../routes/addresses'
import { linksTo } from '../routes/links'
import { walkRoutes } from '../routes/walk'
import { serve } from '../server'

// The routes of these modules stay mounted: only the ways to them are gone.
const switchedOff =
  /Membership|Nft|Cryptocurrency|Store|Resale|Lottery|FirstCome|PreSale|TavrineEvent|MyOwnedTicket/

const withMenus: RouteKey[] = [
  'GlobalHome',
  'MyProfile',
  'Setting',
  'AccountSetting',
  'Management',
  'Wallet',
  'ArtistTop',
  'ArtistCollections',
  'OwnedItemDetail',
  'ConsoleDashboard',
  'ConsoleAccountSetting',
]

let origin = ''
beforeAll(async () => {
  origin = await serve(await buildApplication({ QUOREL_TENANT: 'varno' }))
}, 300_000)

walkRoutes(Object.fromEntries(withMenus.map((key) => [key, visits[key]])), {
  origin: () => origin,
  inspect: linksTo(
    Object.entries(organizationRoutes)
      .filter(([key]) => switchedOff.test(key))
      .map(([, { path }]) => path),
  ),
})
