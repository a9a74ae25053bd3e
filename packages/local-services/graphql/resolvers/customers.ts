import { exportCsv } from '../csvExports.ts'
import { page } from '../pages.ts'
import { isFoundBy } from '../searchTerm.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { newest } from './shared.ts'

/** Whoever has ordered from the artist, follows them or is a member; anybody else gives null. */
export function customerOf(userId: string, context: Context): Row<'ArtistCustomer'> | null {
  const { id: artistId } = currentArtist(context)
  const { store } = context
  const id = `${artistId}-${userId}`
  const isBetweenThem = (row: { artistId?: string | null; userId?: string | null }) =>
    row.artistId === artistId && row.userId === userId
  const orders = store.filter('UserCartTransactionOrder', isBetweenThem).sort(newest('createdAt'))
  const patron = store.find('Patron', isBetweenThem) ?? null
  const follower = store.get('Follower', id) ?? null
  if (!orders.length && !patron && !follower) return null
  return {
    __typename: 'ArtistCustomer',
    id,
    userId,
    purchaseCount: orders.length,
    lastPurchasedAt: orders[0]?.createdAt ?? null,
    patron,
    follower,
  }
}

export const unusedTicketCount = (userId: string | null | undefined, { store, viewer }: Context) =>
  store.filter(
    'ItemSerial',
    (serial) =>
      (serial.userId === userId || serial.ownerId === userId) &&
      serial.ticketStatus?.isUsed === false &&
      store.get('Item', serial.itemId)?.issuedArtistId === viewer.id,
  ).length

export function isCustomerFoundBy(term: string, user?: Row<'User'>) {
  const { fullName, displayName, phoneNumber } = user ?? {}
  return isFoundBy(term, [fullName, displayName, phoneNumber, phoneNumber?.replace(/^\+81/, '0')])
}

function findCustomers(searchTerm: string, context: Context) {
  currentArtist(context)
  return context.store
    .filter('User', (user) => isCustomerFoundBy(searchTerm, user))
    .flatMap(({ id }) => customerOf(id, context) ?? [])
    .sort(newest('lastPurchasedAt'))
}

export const dateText = (time?: number | null) =>
  time ? new Date(time).toLocaleDateString('sv', { timeZone: 'Asia/Tokyo' }) : null

export const customers: Resolvers = {
  Query: {
    artistCustomer: (_, { userId }, context) => customerOf(userId, context),
    artistCustomers(_, { orderBy, searchTerm, pageInput }, context) {
      const found = findCustomers(searchTerm ?? '', context)
      const buyers = found.filter(({ purchaseCount }) => purchaseCount)
      if (orderBy === 'asc') buyers.reverse()
      // Who never ordered comes last in either order.
      return page([...buyers, ...found.filter(({ purchaseCount }) => !purchaseCount)], pageInput)
    },
    artistExportCustomersCsv(_, __, context) {
      const heads = ['ユーザー名', '氏名', 'メールアドレス', '電話番号', '購入回数', '最終購入日', 'プラン']
      const rows = findCustomers('', context).map(({ userId, purchaseCount, lastPurchasedAt, patron }) => {
        const { displayName, fullName, email, phoneNumber } = context.store.get('User', userId)!
        const person = [displayName, fullName, email, phoneNumber]
        return [...person, purchaseCount, dateText(lastPurchasedAt), patron?.subscription?.title]
      })
      return exportCsv('customers', [heads, ...rows], context)
    },
  },
  ArtistCustomer: {
    ticketUnusedCount: ({ userId }, _, context) => unusedTicketCount(userId, context),
  },
}
