import type { ItemPaymentType, ItemType, SalesStatus } from '#/schema/types.generated'
import { formatAmount } from '#/shell/data/amounts'
import { now } from '#/shell/data/clock'

/** Times come as seconds in an object from the hosted search, as a number from the service. */
type SearchTime = number | { _seconds?: number | null } | null

type Amount = number | null

/** What the card reads, of a record of the service as of a hit of the hosted search. */
export interface StoreItem {
  id?: string | null
  title?: string | null
  type?: ItemType | null
  price?: Amount
  paymentType?: ItemPaymentType | null
  skuSettings?: { units?: readonly ({ price?: Amount } | null)[] | null } | null
  nft?: { chains?: readonly unknown[] | null } | null
  issuedNumber?: Amount
  purchasedNumber?: Amount
  pendingPurchaseNumber?: Amount
  hideSalesNumber?: boolean | null
  salesStatus?: SalesStatus | null
  resaleEnabled?: boolean | null
  isDownloadable?: boolean | null
  metadata?: {
    ticket?: { resalePeriod?: { startedAt?: SearchTime; endedAt?: SearchTime } | null } | null
    wallpaper?: { isPrintEnabled?: boolean | null } | null
  } | null
  issuedArtist?: { id?: string | null } | null
  thumbnail?: { front?: { mediumUri?: string | null; uri?: string | null } | null } | null
}

/**
 * Null means free. A variant without a price of its own costs what the item costs, as in the cart. Of several
 * prices the lowest is shown, marked as such.
 */
export function storeItemPrice({ price, skuSettings }: StoreItem) {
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
