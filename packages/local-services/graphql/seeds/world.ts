import { createStore } from '../store.ts'
import { seedPeople } from './artists.ts'
import { seedArtistTabs } from './artistTabs.ts'
import { seedCampaigns } from './campaigns.ts'
import { seedCheckout } from './checkout.ts'
import { seedClaims } from './claims.ts'
import { seedCommunity } from './community.ts'
import { seedConsoleCollections } from './consoleCollections.ts'
import { seedConsoleEvents } from './consoleEvents.ts'
import { seedConsoleItems } from './consoleItems.ts'
import { seedConsoleMemberships } from './consoleMemberships.ts'
import { seedConsolePosts } from './consolePosts.ts'
import { seedConsolePreSales } from './consolePreSales.ts'
import { seedCustomers } from './customers.ts'
import { seedEvents } from './events.ts'
import { seedFestival } from './festival.ts'
import { seedGachas } from './gachas.ts'
import { seedGames } from './games.ts'
import { seedItems } from './items.ts'
import { seedLoginBonuses } from './loginBonuses.ts'
import { seedLotteries } from './lotteries.ts'
import { seedMagazines } from './magazines.ts'
import { seedMediaItems } from './mediaItems.ts'
import { seedMemberships } from './memberships.ts'
import { seedItemMissions, seedMissionCases } from './missions.ts'
import { seedNfts } from './nfts.ts'
import { seedNotices } from './notices.ts'
import { seedOtherFans } from './otherFans.ts'
import { seedOwingMember } from './owingMember.ts'
import { seedOwnedItems } from './ownedItems.ts'
import { seedParcels } from './parcels.ts'
import { seedPickups } from './pickups.ts'
import { seedPreSales } from './preSales.ts'
import { seedProfile } from './profile.ts'
import { seedPurchases } from './purchases.ts'
import { seedResales } from './resales.ts'
import { seedRevenue } from './revenue.ts'
import { seedStore } from './store.ts'
import { seedTickets } from './tickets.ts'
import { seedTraders } from './trades.ts'
import { seedVideoFeed } from './videoFeed.ts'

/** The tenant's gacha ticket is good for every artist, and its id says so. */
export function createWorld(organizationId: string) {
  const ticketId = `organization:${organizationId}`
  const store = createStore()
  for (const seed of [
    seedPeople,
    seedItems,
    seedCommunity,
    seedConsolePosts,
    seedEvents,
    seedGachas,
    seedGames,
    seedCampaigns,
    seedNotices,
    seedLoginBonuses,
    seedPurchases,
    seedStore,
    seedCheckout,
    seedPickups,
    seedParcels,
    seedMemberships,
    seedConsoleMemberships,
    seedPreSales,
    seedLotteries,
    seedMediaItems,
    seedMagazines,
    seedConsoleItems,
    seedConsoleEvents,
    seedConsoleCollections,
    seedOwnedItems,
    seedTickets,
    seedResales,
    seedClaims,
    seedFestival,
    seedMissionCases,
    seedArtistTabs,
    seedTraders,
    seedVideoFeed,
    seedProfile,
    seedOtherFans,
    seedItemMissions,
    seedNfts,
    seedOwingMember,
    seedCustomers,
    seedConsolePreSales,
  ])
    seed(store, ticketId)
  seedRevenue(store)
  return store
}
