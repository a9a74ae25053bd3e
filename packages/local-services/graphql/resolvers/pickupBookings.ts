import { failure, type Words, words } from '../failures.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import type { Line } from './cartLines.ts'

type Order = Row<'UserCartTransactionOrder'>
type Wish = { collectionId?: string | null; pickupTime?: string | number | null }

interface Booking {
  eventCollection: Row<'EventCollection'>
  time: number
  lines: Line[]
}

const refusals = {
  PICKUP_TIME_REQUIRED: ['受け取り日時を選択してください', 'Please choose a pick-up time.'],
  PICKUP_TIME_CLOSED: ['この受け取り日時の受付は終了しました', 'This pick-up time can no longer be booked.'],
  PICKUP_TIME_FULL: ['この受け取り日時は定員に達しました', 'This pick-up time is fully booked.'],
  ITEM_PURCHASE_LIMIT: ['1回に受け取れる数を超えています', 'This is more than you can pick up at once.'],
} satisfies Record<string, Words>

const slotAt = (eventCollection: Row<'EventCollection'> | undefined, time: number | null | undefined) =>
  eventCollection?.pickupTime?.find(({ options }) => options?.time === time)?.options

/** Booking and paying end ten minutes before the slot does. */
export const closingOf = ({ eventCollection, time }: Booking) =>
  time + ((eventCollection.validMinutes || 10) - 10) * 60_000

const ticketOf = ({ eventCollection, time }: Booking, userId: string, store: Store) =>
  store.find(
    'PickupUser',
    (one) =>
      one.userId === userId &&
      one.collectionId === eventCollection.id &&
      one.pickupTime === time &&
      !one.isCompleted,
  )

const entriesOf = ({ cartTransactionOrderIds, collectionId }: Row<'PickupUser'>, store: Store) =>
  (cartTransactionOrderIds ?? [])
    .flatMap((id) => store.get('UserCartTransactionOrder', id)?.items ?? [])
    .filter(({ itemId }) => store.get('Item', itemId)?.collectionId === collectionId)

function refusalOf(booking: Booking, userId: string, store: Store) {
  const slot = slotAt(booking.eventCollection, booking.time)
  if (!slot) return 'PICKUP_TIME_REQUIRED'
  if (closingOf(booking) <= Date.now()) return 'PICKUP_TIME_CLOSED'
  if ((slot.currentUserNumber ?? 0) >= (slot.availableUserNumber ?? 0)) return 'PICKUP_TIME_FULL'
  const ticket = ticketOf(booking, userId, store)
  const pieces = [...booking.lines, ...(ticket ? entriesOf(ticket, store) : [])].reduce(
    (sum, { count }) => sum + (count ?? 0),
    0,
  )
  return pieces > (booking.eventCollection.purchaseLimitPerPickup || Infinity) && 'ITEM_PURCHASE_LIMIT'
}

/** One booking for each collection that is handed over in slots. Refuses a slot that can't be had. */
export function readBookings(lines: Line[], wishes: readonly Wish[], userId: string, store: Store) {
  return [...new Set(lines.map(({ item }) => item.collectionId))].flatMap((id): Booking[] => {
    const eventCollection = store.get('EventCollection', id)
    if (!eventCollection?.pickupTime?.length) return []
    const wished = wishes.find(({ collectionId }) => collectionId === id)?.pickupTime
    const time = new Date(wished ?? Number.NaN).getTime()
    const booking = { eventCollection, time, lines: lines.filter(({ item }) => item.collectionId === id) }
    const errorCode = refusalOf(booking, userId, store)
    if (!errorCode) return [booking]
    const reason = { errorCode, userMessage: words(...refusals[errorCode]) }
    throw failure('The slot cannot be booked.', {
      ...reason,
      errors: [{ rawType: 'pickup_error', ...reason }],
    })
  })
}

function updateGoods(ticket: Row<'PickupUser'>, store: Store) {
  ticket.userItemIds = [...new Set(entriesOf(ticket, store).flatMap(({ itemId }) => itemId ?? []))]
}

/** A user takes one place in a slot, with one ticket for all their orders until that is handed over. */
export function bookPickups(order: Order, bookings: Booking[], store: Store) {
  order.pickupUserIds = bookings.map((booking) => {
    const { eventCollection, time } = booking
    let ticket = ticketOf(booking, order.userId!, store)
    if (!ticket) {
      const slot = slotAt(eventCollection, time)!
      slot.currentUserNumber = (slot.currentUserNumber ?? 0) + 1
      ticket = store.insert('PickupUser', {
        id: `${order.id}-${eventCollection.id}`,
        userId: order.userId,
        eventId: eventCollection.eventId,
        collectionId: eventCollection.id,
        eventCollectionId: eventCollection.id,
        pickupTime: time,
        isCompleted: false,
        completedAt: null,
      })
    }
    ticket.cartTransactionOrderIds = [...(ticket.cartTransactionOrderIds ?? []), order.id]
    updateGoods(ticket, store)
    return ticket.id
  })
}

export function releasePickups(order: Order, store: Store) {
  for (const ticket of (order.pickupUserIds ?? []).flatMap((id) => store.get('PickupUser', id) ?? [])) {
    ticket.cartTransactionOrderIds = ticket.cartTransactionOrderIds?.filter((id) => id !== order.id)
    updateGoods(ticket, store)
    if (ticket.cartTransactionOrderIds?.length) continue
    store.remove('PickupUser', ticket.id)
    const slot = slotAt(store.get('EventCollection', ticket.collectionId), ticket.pickupTime)
    if (slot?.currentUserNumber) slot.currentUserNumber -= 1
  }
  order.pickupUserIds = []
}
