import type { FieldPolicy } from '@apollo/client/cache'
import type { StoreObject } from '@apollo/client/utilities'
import { pageInputPagination } from './pagination'

const list = (...keyArguments: string[]) => pageInputPagination(keyArguments)

/** Every list that is read page by page, with the arguments that tell two of its lists apart. */
export const pagedFields: Record<string, Record<string, FieldPolicy>> = {
  Query: {
    artistCollections: list('orderBy'),
    artistCustomers: list('orderBy', 'searchTerm'),
    artistDeliveryItems: list('statusFilter'),
    artistEventPickupUsers: list('collectionId', 'eventId', 'options'),
    artistEvents: list('filter'),
    artistItems: list('filters'),
    artistMissions: list('orderBy', 'typeFilter'),
    artistOrganizationOfficialNotifications: list('status'),
    artistPreSaleLotteryApplicants: list('filters', 'preSaleId'),
    artistStepMissions: list('artistId', 'type'),
    artistThreadChannels: list('inputs'),
    artistTradeNegotiations: list('artistId'),
    artistUserCartTransactionOrders: list('orderBy', 'userId'),
    campaigns: list('excludeExpired'),
    deliveryItems: list('statusFilter'),
    events: list('filter'),
    eventsByArtist: list('artistId'),
    gachas: list('artistId'),
    gachaTicketOrders: list(),
    itemResaleRaffleUsers: list('status'),
    items: list('artistId', 'filters'),
    liveStreamComments: list('id'),
    missionsWithFilteres: list('artistId', 'typeFilter', 'orderBy'),
    myPreSaleEvents: list('filter'),
    organizationArtistItemOrders: list(),
    organizationOfficialArtistNotifications: list('artistId'),
    organizationOfficialNotifications: list(),
    ownedUserCollections: list('userId'),
    pendingPurchaseItems: list('status'),
    pickupUserEvents: list(),
    pickupUsersByEvent: list('eventId', 'options'),
    preSaleLotteryApplicants: list('filter'),
    prepaidPointTransactions: list(),
    purchasablePrepaidPoints: list('platform'),
    recentlyStoreViewedItems: list('artistId'),
    recentlyViewedCollections: list('artistId'),
    resaleItemsByUser: list('status', 'userId'),
    storeCollections: list('artistId'),
    tradeMyCandidates: list('status', 'artistId'),
    tradeNegotiationsMyRequests: list('status', 'artistId'),
    transactions: list(),
    userCartTransactionOrders: list(),
    userCarts: list(),
    userCollections: list('artistId'),
    userItemOrders: list(),
    userTradableUserItems: list('userId'),
  },
  Artist: {
    patrons: list('filters'),
    posts: list('resourceType', 'resourceTypes', 'status', 'categoryId'),
  },
  ArtistThreadChannel: { comments: list() },
  Collection: { collectionItems: list('label', 'firstLabel', 'publishedOnly') },
  Comment: { replies: list() },
  Event: { eventCollections: list('filter'), preSales: list() },
  Item: { comments: list(), serials: list('filter'), tradableUsers: list() },
  MembershipSubscriptionPlan: { patrons: list() },
  Mission: { comments: list() },
  Organization: { campaigns: list(), missions: list(), notifications: list() },
  Post: { replies: list() },
  RankingPeriod: { rankings: list() },
  TradeNegotiation: { comments: list() },
  User: {
    artistPortfolios: list('type'),
    feeds: list('type'),
    // The view of what may be resold is cut out of the one list of tickets.
    organizationPortfolios: pageInputPagination(['type'], (edge, args, readField) => {
      const option = args?.option as { resaleEnabled?: boolean } | undefined
      if (args?.type !== 'ticket' || !option?.resaleEnabled) return true
      const item = readField<StoreObject>('item', edge.node as StoreObject)
      return readField('isResaleAvailable', item) === true
    }),
  },
}
