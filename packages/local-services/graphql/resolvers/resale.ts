import { failure } from '../failures.ts'
import { page } from '../pages.ts'
import type { Context, Resolvers } from '../types.ts'
import { requireCard } from './cards.ts'
import { unitOf } from './cartLines.ts'
import { missing, newest, requireUser } from './shared.ts'

const inStatus = (status: string[] | null | undefined) => (row: { status?: string | null }) =>
  !status?.length || status.includes(row.status ?? '')

const mine =
  ({ viewer }: Context) =>
  ({ userId }: { userId?: string | null }) =>
    !!viewer.id && userId === viewer.id

const priceOf = (itemId: string, skuId: string | null | undefined, { store }: Context) => {
  const item = store.get('Item', itemId)
  if (!item?.resaleEnabled) throw missing('Item')
  return unitOf(item, skuId)?.price ?? item.price ?? 0
}

const closed = () =>
  failure('It can no longer be changed.', {
    errorCode: 'RESALE_CLOSED',
    userMessage: 'このお手続きはすでに終了しています',
  })

export const resale: Resolvers = {
  Query: {
    resaleItem: (_, { id }, { store }) => store.get('ResaleItem', id) ?? null,
    resaleItemsByUser: (_, { status, pageInput }, context) =>
      page(
        context.store.filter('ResaleItem', mine(context)).filter(inStatus(status)).sort(newest('listedAt')),
        pageInput,
      ),
    itemResaleRaffleUser: (_, { raffleId }, { store }) => store.get('ItemResaleRaffleUser', raffleId) ?? null,
    itemResaleRaffleUsers: (_, { status, pageInput }, context) =>
      page(
        context.store
          .filter('ItemResaleRaffleUser', mine(context))
          .filter(inStatus(status))
          .sort(newest('createdAt')),
        pageInput,
      ),
  },

  Mutation: {
    createResaleItem(_, { inputs: { itemId, serialIds, skuId } }, context) {
      const { id: userId } = requireUser(context)
      const { store } = context
      const price = priceOf(itemId, skuId, context)
      const listed = new Set(
        store
          .filter('ResaleItem', ({ status }) => status === '10_open' || status === '20_matched')
          .flatMap((entry) => entry.serialIds ?? []),
      )
      const isFree = (id: string) => {
        const serial = store.get('ItemSerial', id)
        return (
          serial?.itemId === itemId &&
          serial.userId === userId &&
          serial.ownerId === userId &&
          !serial.ticketStatus?.isUsed &&
          !listed.has(id)
        )
      }
      if (!serialIds.length || !serialIds.every(isFree)) throw missing('Ticket')
      return store.insert('ResaleItem', {
        userId,
        itemId,
        skuId: skuId ?? null,
        serialIds,
        status: '10_open',
        itemCount: serialIds.length,
        listedAt: Date.now(),
        totalItemPrice: price * serialIds.length,
        paymentExpiredAt: null,
      })
    },
    cancelResaleItem(_, { inputs: { resaleId } }, context) {
      const { id: userId } = requireUser(context)
      const listing = context.store.get('ResaleItem', resaleId)
      if (listing?.userId !== userId) throw missing('Listing')
      if (listing.status !== '10_open') throw closed()
      return Object.assign(listing, { status: '60_canceled' })
    },
    applyResaleItemRaffle(_, { inputs: { itemId, itemCount, skuId } }, context) {
      const { id: userId } = requireUser(context)
      const price = priceOf(itemId, skuId, context)
      requireCard(context)
      const now = Date.now()
      return context.store.insert('ItemResaleRaffleUser', {
        userId,
        itemId,
        itemCount,
        skuId: skuId ?? null,
        status: '20_applied',
        createdAt: now,
        updatedAt: now,
        totalItemPrice: price * itemCount,
        resaleItemIds: [],
      })
    },
    cancelResaleItemRaffle(_, { inputs: { resaleRaffleId } }, context) {
      const { id: userId } = requireUser(context)
      const entry = context.store.get('ItemResaleRaffleUser', resaleRaffleId)
      if (entry?.userId !== userId) throw missing('Entry')
      if (entry.status !== '20_applied') throw closed()
      return Object.assign(entry, { status: '40_canceled', updatedAt: Date.now() })
    },
  },
}
