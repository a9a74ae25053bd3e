import { page } from '../pages.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { newest } from './shared.ts'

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
  },
}
