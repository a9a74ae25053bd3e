import { startOfToday } from '../calendar.ts'
import { refusal, words } from '../failures.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { isOnResale } from './resaleMarket.ts'
import { missing, requireUser } from './shared.ts'
import { markSerial } from './tickets.ts'

type Ticket = Row<'PickupUser'>
type Options = { type?: keyof typeof filters | null; isHistory?: boolean | null }

const endOf = ({ pickupTime, collectionId }: Ticket, store: Store) =>
  (pickupTime ?? 0) + (store.get('EventCollection', collectionId)?.validMinutes ?? 0) * 60_000

const filters = {
  all: () => true,
  used: (ticket: Ticket) => !!ticket.isCompleted,
  unused: (ticket: Ticket) => !ticket.isCompleted,
  expired: (ticket: Ticket, store: Store) => !ticket.isCompleted && endOf(ticket, store) < Date.now(),
}

/** The earliest first. History is what ended before today; without `isHistory` both are listed. */
export const findPickups = (store: Store, matches: (ticket: Ticket) => boolean, options: Options = {}) =>
  store
    .filter(
      'PickupUser',
      (ticket) =>
        matches(ticket) &&
        filters[options.type ?? 'all'](ticket, store) &&
        (options.isHistory == null || options.isHistory === endOf(ticket, store) < startOfToday()),
    )
    .sort((left, right) => (left.pickupTime ?? 0) - (right.pickupTime ?? 0))

const ordersOf = (ticket: Ticket, store: Store) =>
  (ticket.cartTransactionOrderIds ?? []).flatMap((id) => store.get('UserCartTransactionOrder', id) ?? [])

/** What a ticket stands for: its orders may also hold cancelled copies, and goods of other collections. */
export const pickupSerials = (ticket: Ticket, store: Store) =>
  ordersOf(ticket, store)
    .flatMap(({ itemOrderIds }) => (itemOrderIds ?? []).flatMap((id) => store.get('ItemOrder', id) ?? []))
    .filter(({ itemId }) => ticket.userItemIds?.includes(itemId ?? ''))
    .flatMap(({ serialIds, canceledSerialIds }) =>
      (serialIds ?? []).filter((id) => !canceledSerialIds?.includes(id)),
    )
    .flatMap((id) => store.get('ItemSerial', id) ?? [])

export const isUnpaid = (ticket: Ticket, store: Store) =>
  ordersOf(ticket, store).some(({ pendingPurchaseItem }) => pendingPurchaseItem?.status === 'waiting_payment')

/** Hands the goods over, also after the window's end, or takes that back. */
export function markPickedUp(ticket: Ticket, isCompleted: boolean, store: Store) {
  if (isCompleted && ticket.isCompleted)
    throw refusal(
      'PICKUP_COMPLETED',
      words('この商品はすでに受け取り済みです', 'This product has already been picked up.'),
    )
  if (isCompleted && isUnpaid(ticket, store))
    throw refusal(
      'PICKUP_UNPAID',
      words('お支払いが完了していない商品があります', 'Some products have not been paid for yet.'),
    )
  const serials = pickupSerials(ticket, store)
  if (isCompleted && serials.some(({ id }) => isOnResale(id, store)))
    throw refusal(
      'TICKET_LISTED',
      words('リセール出品中のチケットは使用できません', 'A ticket that is on resale cannot be used.'),
    )
  Object.assign(ticket, { isCompleted, completedAt: isCompleted ? Date.now() : null })
  return serials.map((serial) => markSerial(serial, isCompleted, store))
}

const ownTicket = (
  { pickupUserId, eventId, collectionId }: Record<'pickupUserId' | 'eventId' | 'collectionId', string>,
  userId: string | null,
  store: Store,
) => {
  const ticket = store.get('PickupUser', pickupUserId)
  const isNamed = ticket?.eventId === eventId && ticket.collectionId === collectionId
  return isNamed && ticket.userId === userId ? ticket : null
}

export const pickups: Resolvers = {
  Query: {
    pickupUserEvents(_, { pageInput }, { store, viewer }) {
      const own = (isHistory: boolean) =>
        findPickups(store, ({ userId }) => userId === viewer.id, { isHistory })
      const eventIds = new Set([...own(false), ...own(true).reverse()].map(({ eventId }) => eventId))
      return page(
        [...eventIds].flatMap((id) => store.get('Event', id) ?? []),
        pageInput,
      )
    },
    pickupUser: (_, args, { store, viewer }) => ownTicket(args, viewer.id, store),
    pickupUsersByEvent: (_, { eventId, options, pageInput }, { store, viewer }) =>
      page(
        findPickups(store, (ticket) => ticket.eventId === eventId && ticket.userId === viewer.id, options),
        pageInput,
      ),
  },

  EventCollection: {
    myPickupUsers: ({ id }, _, { store, viewer }) =>
      findPickups(store, ({ collectionId, userId }) => collectionId === id && userId === viewer.id),
  },

  Mutation: {
    useEventPickupTickets(_, { inputs }, context) {
      const ticket = ownTicket(inputs, requireUser(context).id, context.store)
      if (!ticket) throw missing('Pick-up ticket')
      return markPickedUp(ticket, true, context.store)
    },
  },
}
