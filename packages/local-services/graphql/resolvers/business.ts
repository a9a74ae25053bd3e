import { page } from '../pages.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { newest } from './shared.ts'

const day = 86_400_000

function customer(userId: string, context: Context): Row<'ArtistCustomer'> {
  const artist = currentArtist(context)
  const { store } = context
  const orders = store.filter(
    'UserCartTransactionOrder',
    (order) => order.artistId === artist.id && order.userId === userId,
  )
  return {
    __typename: 'ArtistCustomer',
    id: `${artist.id}-${userId}`,
    userId,
    purchaseCount: orders.length,
    lastPurchasedAt: Math.max(0, ...orders.map(({ createdAt }) => createdAt ?? 0)),
    ticketUnusedCount: store.filter(
      'ItemSerial',
      ({ userId: owner, ticketStatus }) => owner === userId && !!ticketStatus && !ticketStatus.isUsed,
    ).length,
    patron:
      store.find('Patron', (patron) => patron.artistId === artist.id && patron.userId === userId) ?? null,
    follower: store.get('Follower', `${artist.id}-${userId}`) ?? null,
  }
}

const csv = (_: unknown, __: unknown, context: Context) =>
  currentArtist(context) && { csvUrl: '/local/media/list.csv' }

export const business: Resolvers = {
  Query: {
    artistCustomer: (_, { userId }, context) => customer(userId, context),
    artistCustomers(_, { orderBy, searchTerm, pageInput }, context) {
      currentArtist(context)
      const found = context.store
        .filter('User', (user) => !searchTerm || !!user.displayName?.includes(searchTerm))
        .map(({ id }) => customer(id, context))
        .filter(({ purchaseCount, follower }) => purchaseCount || follower)
        .sort(newest('lastPurchasedAt'))
      return page(orderBy === 'asc' ? found.reverse() : found, pageInput)
    },
    artistExportCustomersCsv: csv,
    artistExportPatronsCsv: csv,
    exportRevenueTransactions: csv,
    salesReport: (_, __, context) =>
      currentArtist(context) && {
        totalSales: 2_846_300,
        store: { totalSales: 1_912_800 },
        subscription: { totalSales: 861_500 },
        tip: { totalSales: 72_000 },
        last30Days: { salesWithoutFee: 318_400 },
      },
    dailySalesData(_, { days }, context) {
      currentArtist(context)
      const today = Math.floor(Date.now() / day) * day
      return Array.from({ length: days ?? 30 }, (_entry, index) => {
        const store = 6000 + Math.round((Math.sin(index / 2.3) + 1) * 5200) + (index % 7 === 5 ? 9800 : 0)
        const subscription = 3000 + (index % 5) * 500
        return {
          createdAt: today - ((days ?? 30) - 1 - index) * day,
          store: { totalSales: store, totalSalesWithoutFee: Math.round(store * 0.9) },
          subscription: { totalSales: subscription, totalSalesWithoutFee: Math.round(subscription * 0.9) },
        }
      })
    },
    transactions(_, { pageInput }, context) {
      currentArtist(context)
      const moves = Array.from({ length: 24 }, (_entry, index) => ({
        __typename: 'Transaction',
        id: `transaction-${index + 1}`,
        type: index % 6 === 5 ? 'payout' : 'payment',
        amount: index % 6 === 5 ? -80_000 : 3900 + index * 120,
        balance: 318_400 - index * 4100,
        balanceInPayout: index ? 0 : 80_000,
        createdAt: Date.now() - index * day,
      }))
      return page(moves, pageInput)
    },
  },
}
