import type { UserCartStoreItemProceedEventCollectionFragment } from '#/api/fragments/events.generated'

type Maybe<Value> = Value | null | undefined

type Handover = UserCartStoreItemProceedEventCollectionFragment

/** How an event hands over one collection. */
export type PickupPlan = Omit<Handover, 'id' | 'eventId' | 'myPickupUsers'>

export interface Slot {
  start: number
  /** The end of booking, ten minutes before that of the slot. */
  closing: number
  places: number
}

const closingOf = ({ validMinutes }: PickupPlan, start: number) =>
  start + (validMinutes ? validMinutes - 10 : 0) * 60_000

export const slotsOf = (plan: Maybe<PickupPlan>): Slot[] =>
  (plan?.pickupTime ?? []).flatMap(({ options }) => {
    if (!plan || typeof options?.time !== 'number') return []
    const places = Math.max(0, (options.availableUserNumber ?? 0) - (options.currentUserNumber ?? 0))
    return { start: options.time, closing: closingOf(plan, options.time), places }
  })

export const openSlots = (plan: PickupPlan, now: number) =>
  slotsOf(plan).filter(({ closing }) => closing > now)

export const bookableSlots = (plan: PickupPlan, now: number) =>
  openSlots(plan, now).filter(({ places }) => places > 0)

export const isPickupAvailableNow = (plan: Maybe<PickupPlan>, start: Maybe<number>, now: number) =>
  !!plan && !!start && start < now && now < closingOf(plan, start)

/** The user's choice while it can be booked; without one, the slot under way or the only open one. */
export function slotInForce(plan: PickupPlan, chosen: number | undefined, now: number) {
  const isAlone = openSlots(plan, now).length === 1
  return bookableSlots(plan, now).find(
    ({ start }) =>
      isAlone || (chosen === undefined ? isPickupAvailableNow(plan, start, now) : start === chosen),
  )?.start
}

interface MyPickup {
  pickupTime: number
  items: { itemId: string; count: number; collectionId: string }[]
}

/** What the user has booked already, by slot. An order with two collections stands under the pick-ups of both. */
export function summarizeMyPickups(groups: readonly { eventCollection?: Handover }[]): MyPickup[] {
  const slots = new Map<number, Map<string, MyPickup['items'][number]>>()
  for (const { eventCollection: plan } of groups) {
    for (const { pickupTime, cartTransactionOrders } of plan?.myPickupUsers ?? []) {
      for (const { item, count } of cartTransactionOrders?.flatMap(({ items }) => items ?? []) ?? []) {
        if (!pickupTime || !item?.collection || item.collection.id !== plan?.collectionId) continue
        const items = slots.get(pickupTime) ?? new Map<string, MyPickup['items'][number]>()
        const sum = (items.get(item.id)?.count ?? 0) + (count ?? 0)
        slots.set(
          pickupTime,
          items.set(item.id, { itemId: item.id, count: sum, collectionId: item.collection.id }),
        )
      }
    }
  }
  return [...slots].map(([pickupTime, items]) => ({ pickupTime, items: [...items.values()] }))
}

const countOf = (entries: readonly { count: number | null }[]) =>
  entries.reduce((sum, { count }) => sum + (count ?? 0), 0)

/** Whether the cart's lines of a collection fit into one pick-up, beside what is booked for that slot. */
export function checkPurchaseLimitPerPickup(
  { collectionId, purchaseLimitPerPickup: limit }: PickupPlan,
  lines: readonly { count: number | null }[],
  myPickups: readonly MyPickup[],
  start: number | undefined,
) {
  const booked = myPickups.find(({ pickupTime }) => pickupTime === start)?.items ?? []
  return (
    !limit || countOf(lines) + countOf(booked.filter((item) => item.collectionId === collectionId)) <= limit
  )
}
