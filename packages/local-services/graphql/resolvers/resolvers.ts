import type { Resolvers, TypeName } from '../types.ts'
import { artists } from './artists.ts'
import { campaignEntries } from './campaignEntries.ts'
import { campaigns } from './campaigns.ts'
import { carts } from './carts.ts'
import { claims } from './claims.ts'
import { collectionEditing } from './collectionEditing.ts'
import { collections } from './collections.ts'
import { comments } from './comments.ts'
import { consoleEvents } from './consoleEvents.ts'
import { customers } from './customers.ts'
import { deliveries } from './deliveries.ts'
import { draws } from './draws.ts'
import { events } from './events.ts'
import { games } from './games.ts'
import { userItemReferences } from './holdings.ts'
import { itemEditing } from './itemEditing.ts'
import { items } from './items.ts'
import { liveStreams } from './liveStreams.ts'
import { loginBonuses } from './loginBonuses.ts'
import { lotteryResults } from './lotteryResults.ts'
import { membershipEditing } from './membershipEditing.ts'
import { memberships } from './memberships.ts'
import { missionEditing } from './missionEditing.ts'
import { missions } from './missions.ts'
import { nfts } from './nfts.ts'
import { organization } from './organization.ts'
import { ownedItems } from './ownedItems.ts'
import { payments } from './payments.ts'
import { personalData } from './personalData.ts'
import { pickupCounter } from './pickupCounter.ts'
import { pickups } from './pickups.ts'
import { postEditing } from './postEditing.ts'
import { posts } from './posts.ts'
import { preSaleEditing } from './preSaleEditing.ts'
import { preSaleLotteries } from './preSaleLotteries.ts'
import { preSales } from './preSales.ts'
import { purchases } from './purchases.ts'
import { resale } from './resale.ts'
import { revenue } from './revenue.ts'
import { threads } from './threads.ts'
import { ticketSharing } from './ticketSharing.ts'
import { tickets } from './tickets.ts'
import { trades } from './trades.ts'
import { users } from './users.ts'
import { wallets } from './wallets.ts'

const domains: Resolvers[] = [
  carts,
  memberships,
  tickets,
  ticketSharing,
  claims,
  draws,
  deliveries,
  missionEditing,
  missions,
  lotteryResults,
  preSaleEditing,
  preSaleLotteries,
  preSales,
  resale,
  revenue,
  artists,
  customers,
  campaignEntries,
  campaigns,
  collectionEditing,
  collections,
  comments,
  consoleEvents,
  pickupCounter,
  events,
  games,
  itemEditing,
  items,
  liveStreams,
  loginBonuses,
  membershipEditing,
  nfts,
  organization,
  ownedItems,
  personalData,
  pickups,
  postEditing,
  posts,
  purchases,
  payments,
  threads,
  trades,
  users,
  wallets,
  userItemReferences,
]

const types = new Set(domains.flatMap((domain) => Object.keys(domain) as TypeName[]))

export const resolvers: Resolvers = Object.fromEntries(
  [...types].map((type) => [type, Object.assign({}, ...domains.map((domain) => domain[type]))]),
)
