import { refusal, words } from '../failures.ts'
import { page } from '../pages.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { requireCard } from './cards.ts'
import { unitOf } from './cartLines.ts'
import { isSoldOut } from './items.ts'
import {
  type Entry,
  isActive,
  isInResalePeriod,
  isOnOffer,
  isOnResale,
  type Listing,
  market,
  moveEntry,
  sellToWinner,
} from './resaleMarket.ts'
import { missing, newest, requireUser } from './shared.ts'
import { lockedSerialIds } from './tradeStates.ts'

type SkuId = string | null | undefined

const inStatus = (status: string[] | null | undefined) => (row: Listing | Entry) =>
  !status?.length || status.includes(row.status ?? '')

const about = (itemId: string, skuId?: SkuId) => (row: Listing | Entry) =>
  row.itemId === itemId && (!skuId || row.skuId === skuId)

const ticketsOf = (rows: (Listing | Entry)[]) => rows.reduce((sum, row) => sum + (row.itemCount ?? 0), 0)

function own({ store, viewer }: Context) {
  const { listings, entries } = market(store)
  const isOwn = ({ userId }: Listing | Entry) => userId === viewer.id
  return { listings: listings.filter(isOwn), entries: entries.filter(isOwn) }
}

/** What a ticket that is in resale now goes for. Without a type it is the first one, as on the screens. */
function offerOf(itemId: string, skuId: SkuId, { store }: Context) {
  const item = store.get('Item', itemId)
  const unit = item && (skuId ? unitOf(item, skuId) : item.skuSettings?.units?.[0])
  if (!item || (skuId && !unit)) throw missing('Item')
  if (!isInResalePeriod(item))
    throw refusal(
      'RESALE_CLOSED',
      words('このチケットはリセールの受付期間外です', 'Resale of this ticket is not open at this time.'),
    )
  return { skuId: unit?.id ?? null, price: unit?.price ?? item.price ?? 0 }
}

/** The viewer's record, for a step that only one status allows. */
function inStep<Step extends Listing | Entry>(rows: Step[], id: string, status: string) {
  const row = rows.find((one) => one.id === id)
  if (!row) throw missing('Resale')
  if (row.status !== status)
    throw refusal(
      'RESALE_CLOSED',
      words('このお手続きはすでに終了しています', 'This has already been completed.'),
    )
  return row
}

const isUntouched = ({ ticketStatus: status, ticketDistributionLink }: Row<'ItemSerial'>) =>
  !ticketDistributionLink &&
  !status?.isUsed &&
  !status?.throughTicket?.some(({ isUsed }) => isUsed) &&
  (status?.expiredAt ?? Infinity) > Date.now()

export const resale: Resolvers = {
  Query: {
    resaleItem: (_, { id }, context) => own(context).listings.find((one) => one.id === id) ?? null,
    resaleItemsByUser: (_, { status, pageInput }, context) =>
      page(own(context).listings.filter(inStatus(status)).sort(newest('listedAt')), pageInput),
    itemResaleRaffleUser: (_, { raffleId, itemId }, context) =>
      own(context).entries.find((one) => one.id === raffleId && one.itemId === itemId) ?? null,
    itemResaleRaffleUsers: (_, { status, pageInput }, context) =>
      page(own(context).entries.filter(inStatus(status)).sort(newest('createdAt')), pageInput),
  },

  Item: {
    isResaleAvailable: (item) => isSoldOut(item) && isInResalePeriod(item),
    resaleOpenCount: ({ id }, { skuId }, { store }) =>
      ticketsOf(
        market(store)
          .listings.filter(about(id, skuId))
          .filter(inStatus(['10_open'])),
      ),
    resaleRaffleAppliedCount: ({ id }, { skuId }, { store }) =>
      ticketsOf(
        market(store)
          .entries.filter(about(id, skuId))
          .filter(inStatus(['20_applied'])),
      ),
    userOpenResaleItem: ({ id }, { skuId }, context) =>
      own(context).listings.filter(about(id, skuId)).find(isOnOffer) ?? null,
    userActiveResaleItemRaffle: ({ id }, { skuId }, context) =>
      own(context).entries.filter(about(id, skuId)).find(isActive) ?? null,
  },

  User: {
    hasWaitingResaleRafflePaymentItems: ({ id }, _, { store }) =>
      market(store).entries.some(({ userId, status }) => userId === id && status === '10_win'),
  },

  Mutation: {
    createResaleItem(_, { inputs: { itemId, serialIds, skuId: asked } }, context) {
      const { id: userId } = requireUser(context)
      const { store } = context
      const { skuId, price } = offerOf(itemId, asked, context)
      const mayGo = (id: string, index: number) => {
        const serial = store.get('ItemSerial', id)
        return (
          serial?.itemId === itemId &&
          serial.skuId === skuId &&
          serial.ownerId === userId &&
          isUntouched(serial) &&
          !lockedSerialIds(store).has(id) &&
          serialIds.indexOf(id) === index
        )
      }
      if (!serialIds.length || !serialIds.every(mayGo))
        throw refusal(
          'INVALID_RESALE_TICKET',
          words('出品できないチケットが含まれています', 'Some of these tickets cannot be put on resale.'),
        )
      if (serialIds.some((id) => isOnResale(id, store)))
        throw refusal(
          'TICKET_LISTED',
          words('すでに出品中のチケットが含まれています', 'Some of these tickets are already on resale.'),
        )
      return store.insert('ResaleItem', {
        userId,
        itemId,
        skuId,
        serialIds,
        status: '10_open',
        itemCount: serialIds.length,
        listedAt: Date.now(),
        totalItemPrice: price * serialIds.length,
        paymentExpiredAt: null,
      })
    },
    cancelResaleItem(_, { inputs: { resaleId } }, context) {
      requireUser(context)
      return Object.assign(inStep(own(context).listings, resaleId, '10_open'), { status: '60_canceled' })
    },
    applyResaleItemRaffle(_, { inputs: { itemId, itemCount, skuId: asked } }, context) {
      const { id: userId } = requireUser(context)
      const { skuId, price } = offerOf(itemId, asked, context)
      if (itemCount < 1)
        throw refusal(
          'INVALID_COUNT',
          words('応募枚数を選んでください', 'Please choose the number of tickets.'),
        )
      requireCard(context)
      if (own(context).entries.filter(about(itemId)).some(isActive))
        throw refusal('ALREADY_APPLIED', words('すでに応募済みです', 'You have already applied.'))
      const now = Date.now()
      return context.store.insert('ItemResaleRaffleUser', {
        userId,
        itemId,
        itemCount,
        skuId,
        status: '20_applied',
        createdAt: now,
        updatedAt: now,
        totalItemPrice: price * itemCount,
        resaleItemIds: [],
      })
    },
    cancelResaleItemRaffle(_, { inputs: { resaleRaffleId } }, context) {
      requireUser(context)
      return moveEntry(inStep(own(context).entries, resaleRaffleId, '20_applied'), '40_canceled')
    },
    purchaseResaleItem(_, { inputs: { resaleRaffleId } }, context) {
      requireUser(context)
      return sellToWinner(inStep(own(context).entries, resaleRaffleId, '10_win'), context)
    },
  },
}
