import { organizationRoutes, type RouteKey } from '../../shell/navigation/routeTable'
import { visits } from '../routes/addresses'
import { linksTo } from '../routes/links'
import { walkRoutes } from '../routes/walk'
import { serveBuild } from '../serveBuild'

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

const served = serveBuild({ QUOREL_TENANT: 'varno' })

walkRoutes(Object.fromEntries(withMenus.map((key) => [key, visits[key]])), {
  origin: () => served.address,
  inspect: linksTo(
    Object.entries(organizationRoutes)
      .filter(([key]) => switchedOff.test(key))
      .map(([, { path }]) => path),
  ),
})
