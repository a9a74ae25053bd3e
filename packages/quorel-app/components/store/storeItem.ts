import type { StoreCollectionItemsConnectionFragment } from '#/api/fragments/store.generated'
import { formatAmount } from '#/shell/data/amounts'
import { now } from '#/shell/data/clock'
import type { ItemOf } from '#/shell/data/connection'

/** An item of a collection on sale, as the service brings it. */
export type SoldItem = NonNullable<
  ItemOf<NonNullable<StoreCollectionItemsConnectionFragment['edges']>[number]['node']>['item']
>

type SearchTime = number | { _seconds?: number } | null

/** What the card reads. A hit of the hosted search may lack any of it, and alone tells when tickets are resold. */
export type StoreItem = Partial<Omit<SoldItem, 'metadata' | 'thumbnail'>> & {
  thumbnail?: Pick<NonNullable<SoldItem['thumbnail']>, 'front'> | null
  resaleEnabled?: boolean | null
  metadata?:
    | (Partial<NonNullable<SoldItem['metadata']>> & {
        ticket?: { resalePeriod?: { startedAt?: SearchTime; endedAt?: SearchTime } | null } | null
      })
    | null
}

interface Priced {
  price?: number | null
  skuSettings?: { units: readonly { price: number | null }[] | null } | null
}

/**
 * Null means free. A variant without a price of its own costs what the item costs, as in the cart. Of several
 * prices the lowest is shown, marked as such.
 */
export function storeItemPrice({ price, skuSettings }: Priced) {
  const prices = skuSettings?.units?.map((unit) => unit?.price ?? price ?? 0) ?? []
  const lowest = Math.min(...prices)
  if (prices.some((unitPrice) => unitPrice !== lowest)) return `${formatAmount(lowest)}〜`
  const common = prices.length ? lowest : price
  return common ? formatAmount(common) : null
}

/** Undefined for an item that never sells out. */
export const remainingStock = (item: StoreItem) =>
  typeof item.issuedNumber === 'number'
    ? item.issuedNumber - (item.purchasedNumber ?? 0) - (item.pendingPurchaseNumber ?? 0)
    : undefined

const secondsOf = (time?: SearchTime) => (typeof time === 'object' ? time?._seconds : undefined)

function resaleSeconds(item: StoreItem) {
  const { startedAt, endedAt } = item.metadata?.ticket?.resalePeriod ?? {}
  return [secondsOf(startedAt), secondsOf(endedAt)]
}

/** When the resale begins and when it is over; its last second still counts. */
export function resaleMoments(item: StoreItem) {
  const [start, end] = resaleSeconds(item)
  return start && end ? [start * 1000, (end + 1) * 1000] : []
}

/** Whether buyers sell the item on among themselves right now. */
export function isInResale(item: StoreItem, time = now()) {
  const [start, end] = resaleSeconds(item)
  const remaining = remainingStock(item)
  if (!item.resaleEnabled || !item.issuedNumber || remaining === undefined || remaining > 0) return false
  const second = Math.floor(time / 1000)
  return !!start && !!end && start <= second && second <= end
}
