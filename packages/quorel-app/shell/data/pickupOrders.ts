import type { DeepPartial } from '@apollo/client/utilities'
import type * as Types from '#/schema/types.generated'

type PickupUser = DeepPartial<Types.PickupUser>
type Serial = DeepPartial<Types.ItemSerial>

const minute = 60_000

/** The item orders of all checkouts with the serials that were not cancelled, by item. */
function orderedSerials(user: PickupUser) {
  const orders = (user.cartTransactionOrders ?? []).flatMap((order) => order?.itemOrders ?? [])
  const cancelled = new Set(orders.flatMap((order) => order?.canceledSerialIds ?? []))
  const groups = new Map<string, { itemId: string; title: string; serialIds: string[]; serials: Serial[] }>()
  for (const order of orders) {
    const itemId = order?.item?.id
    if (!itemId) continue
    const group = groups.get(itemId) ?? { itemId, title: order.item?.title ?? '', serialIds: [], serials: [] }
    group.serialIds.push(...(order.serialIds ?? []).filter((id): id is string => !!id && !cancelled.has(id)))
    group.serials.push(...(order.serials ?? []).filter((serial): serial is Serial => !!serial))
    groups.set(itemId, group)
  }
  return [...groups.values()].filter((group) => group.serialIds.length)
}

/** What is to be handed over, by item. */
export function pickupOrder(user: PickupUser) {
  if (!user.cartTransactionOrders) return null
  return orderedSerials(user)
    .filter((group) => user.userItemIds?.includes(group.itemId))
    .map((group) => ({
      ...group,
      serials: group.serials.filter((serial) => serial.id && group.serialIds.includes(serial.id)),
      count: group.serialIds.length,
    }))
}

/** The same in one line, variant by variant. */
export function itemsString(user: PickupUser) {
  const entries = (pickupOrder(user) ?? []).flatMap(({ title, count, serials }) => {
    const units = new Map<string, number>()
    for (const { sku } of serials)
      if (sku?.unitName) units.set(sku.unitName, (units.get(sku.unitName) ?? 0) + 1)
    return units.size
      ? [...units].map(([unit, number]) => `${title}(${unit})×${number}`)
      : `${title}×${count}`
  })
  return entries.join('、')
}

export const ticketItemSerialsInput = (user: PickupUser) =>
  user.cartTransactionOrders
    ? orderedSerials(user).map(({ itemId, serialIds }) => ({ itemId, serialIds }))
    : null

const sum = (amounts: readonly (number | null | undefined)[]) =>
  amounts.reduce<number>((total, amount) => total + (amount ?? 0), 0)

export function actualTotalAmount({ cartTransactionOrders }: PickupUser) {
  const orders = cartTransactionOrders ?? []
  const refunds = orders.flatMap((order) => order?.cancels ?? []).map((cancel) => cancel?.refundedAmount)
  return sum(orders.map((order) => order?.totalAmount)) - sum(refunds)
}

function slotOf({ pickupTime, eventCollection }: PickupUser) {
  const validMinutes = eventCollection?.validMinutes
  if (typeof pickupTime !== 'number' || typeof validMinutes !== 'number') return undefined
  return { start: pickupTime, end: pickupTime + validMinutes * minute }
}

/** The time to the slot's start within a day of it, or to its end once it runs. */
export function pickupRemainingTime(user: PickupUser, now: number) {
  const slot = slotOf(user)
  if (user.isCompleted || !slot || now > slot.end || slot.start - now >= 25 * 60 * minute) return null
  const expiring = now > slot.start
  const minutes = Math.round(((expiring ? slot.end : slot.start) - now) / minute)
  return { hours: Math.floor(minutes / 60), minutes: minutes % 60, expiring }
}

export function isPickupExpired(user: PickupUser, now: number) {
  const slot = slotOf(user)
  return !user.isCompleted && !!slot && Math.floor(slot.end / 1000) < Math.floor(now / 1000)
}
