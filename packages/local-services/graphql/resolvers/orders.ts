import { failure, type Words, words } from '../failures.ts'
import { makeOrder } from '../seeds/purchases.ts'
import type { Store } from '../store.ts'
import type { Context, Row } from '../types.ts'
import { chargeCard } from './cards.ts'
import { type Line, unitOf } from './cartLines.ts'
import { expectDelivery } from './deliveries.ts'
import { giveItem, serialsOf } from './holdings.ts'
import { collectionFees, konbiniFee, shippingFee } from './items.ts'
import { deposit, saleOf } from './ledger.ts'
import { movePoints, requirePoints } from './points.ts'
import { missing, patronOf, requireUser } from './shared.ts'

const priceOf = ({ item, skuId }: Line) => unitOf(item, skuId)?.price ?? item.price ?? 0

export const itemsTotal = (lines: Line[]) => lines.reduce((sum, line) => sum + priceOf(line) * line.count, 0)

const isOnSale = (item: Row<'Item'>) => item.salesStatus === 'active' && item.isPublished

export function readLine(
  itemId: string,
  skuId: string | null | undefined,
  count: number,
  context: Context,
): Line {
  const item = context.store.get('Item', itemId)
  if (!item || !isOnSale(item)) throw missing('Item')
  return { item, skuId: skuId || undefined, count }
}

const left = (total: number | null | undefined, taken: (number | null | undefined)[]) =>
  total ? total - taken.reduce<number>((sum, part) => sum + (part ?? 0), 0) : Infinity

/** How many of an item one user may have: nothing for those whom its list of buyers doesn't name. */
function limitFor({ purchasableUsers, purchaseLimitByUser }: Row<'Item'>, userId?: string | null) {
  const listed = purchasableUsers?.filter((entry) => entry.userId === userId) ?? []
  if (purchasableUsers?.length && !listed.length) return 0
  const allowance = listed.reduce((sum, { purchasableCount }) => sum + (purchasableCount ?? 0), 0)
  return Math.min(purchaseLimitByUser || Infinity, allowance || Infinity)
}

const refusals = {
  ITEM_NOT_ON_SALE: ['販売を終了した商品です', 'This product is no longer on sale.'],
  NOT_PURCHASABLE_USER: ['対象の方のみ購入できる商品です', 'This product is for selected buyers only.'],
  ITEM_PURCHASE_LIMIT: ['購入できる数を超えています', 'This is more than you can buy.'],
  ITEM_SOLD_OUT: ['在庫が足りません', 'There are not enough left in stock.'],
} satisfies Record<string, Words>

function refusalOf({ item, skuId, count }: Line, lines: Line[], { store, viewer }: Context) {
  if (!isOnSale(item)) return 'ITEM_NOT_ON_SALE'
  // The item's limits and stock count all its variants.
  const pieces = lines.reduce((sum, line) => sum + (line.item === item ? line.count : 0), 0)
  const limit = limitFor(item, viewer.id)
  if (!limit) return 'NOT_PURCHASABLE_USER'
  const owned = serialsOf(store, item.id, viewer.id).length
  if (owned + pieces > limit || pieces > (item.purchaseLimitPerOrder || Infinity))
    return 'ITEM_PURCHASE_LIMIT'
  const unit = unitOf(item, skuId)
  const isShort =
    left(item.issuedNumber, [item.purchasedNumber, item.pendingPurchaseNumber]) < pieces ||
    left(unit?.stock, [unit?.purchasedNumber, unit?.pendingPurchaseNumber]) < count
  return isShort ? 'ITEM_SOLD_OUT' : undefined
}

/** Refuses what is sold out, over a limit, for listed buyers or for members alone. */
export function checkLines(lines: Line[], context: Context, all = lines) {
  const errors = lines.flatMap((line) => {
    const errorCode = refusalOf(line, all, context)
    if (!errorCode) return []
    const place = { itemId: line.item.id, skuId: line.skuId ?? null }
    return [{ rawType: 'item_error', ...place, errorCode, userMessage: words(...refusals[errorCode]) }]
  })
  if (errors.length) {
    throw failure('Some items cannot be bought.', {
      errorCode: errors[0]!.errorCode,
      userMessage: errors[0]!.userMessage,
      errors,
    })
  }
  if (lines.some(({ item }) => item.isPremium && !patronOf(item.issuedArtistId, context))) {
    throw failure('For members only.', { errorCode: 'NEED_PATRON' })
  }
}

/** A collection's fee appears once, with its sum over all pieces. */
export function feesOf(lines: Line[], store: Store, { isKonbini = false, isShipped = true } = {}) {
  const sums = new Map<string, ReturnType<typeof collectionFees>[number]>()
  for (const { item, count } of lines) {
    for (const fee of collectionFees(item, store)) {
      const sum = fee.per === 'order' ? fee.fee : fee.fee * count + (sums.get(fee.id)?.fee ?? 0)
      sums.set(fee.id, { ...fee, fee: sum })
    }
  }
  const collections = [...sums.values()]
  const shipping = isShipped && lines.some(({ item }) => item.type === 'merch') ? shippingFee() : null
  const konbini = isKonbini ? konbiniFee() : null
  const totalFee = [...collections, shipping, konbini].reduce((sum, part) => sum + (part?.fee ?? 0), 0)
  return { shipping, konbini, collections, totalFee }
}

export const noFees = (): ReturnType<typeof feesOf> => ({
  shipping: null,
  konbini: null,
  collections: [],
  totalFee: 0,
})

export const priceChanged = () =>
  failure('The price has changed.', {
    errorCode: 'PRICE_CHANGED',
    userMessage: words(
      '価格が変わりました。内容をご確認ください',
      'The price has changed. Please check your order.',
    ),
  })

/** Lowers the stock and hands out the numbered copies. Unpaid ones are only held back. */
export function sell(
  store: Store,
  item: Row<'Item'>,
  skuId: string | undefined,
  count: number,
  userId: string,
  held = 0,
) {
  for (const holder of [item, unitOf(item, skuId)]) {
    if (!holder) continue
    holder.purchasedNumber = (holder.purchasedNumber ?? 0) + count
    holder.pendingPurchaseNumber = Math.max(0, (holder.pendingPurchaseNumber ?? 0) + held)
  }
  return Array.from({ length: count }, () => {
    const serial = giveItem(store, item, userId, skuId)
    if (item.type === 'merch') expectDelivery(store, serial)
    return serial
  })
}

/** Takes the money, lowers the stock, hands out the copies and writes the order. */
export function placeOrder(
  lines: Line[],
  sentTotal: number | null | undefined,
  isKonbini: boolean,
  context: Context,
  checkoutFees = feesOf(lines, context.store, { isKonbini }),
  paymentType = lines[0]?.item.paymentType,
) {
  const user = requireUser(context)
  const total = itemsTotal(lines) + checkoutFees.totalFee
  checkLines(lines, context)
  if (sentTotal != null && sentTotal !== total) throw priceChanged()
  const inPoints = paymentType === 'prepaid_point'
  if (inPoints) requirePoints(context, total)
  if (!inPoints && !isKonbini) chargeCard(context, total)
  if (inPoints && total) movePoints(context, 'consume:purchase', -total)

  const { store } = context
  const sold = lines.map((line) => {
    const { item, skuId, count } = line
    const serials = isKonbini
      ? sell(store, item, skuId, 0, user.id, count)
      : sell(store, item, skuId, count, user.id)
    return { ...line, serialIds: serials.map(({ id }) => id) }
  })
  const order = makeOrder(store, { userId: user.id, createdAt: Date.now(), isKonbini, paymentType }, sold)
  Object.assign(order, { checkoutFees, totalAmount: total })
  if (!isKonbini) deposit(saleOf(order), store)
  else {
    order.pendingPurchaseItem = store.insert('PendingPurchaseItem', {
      userId: user.id,
      artistId: order.artistId,
      status: 'waiting_payment',
      createdAt: Date.now(),
      expiredAt: Date.now() + 3 * 86_400_000,
      cartTransactionOrderId: order.id,
      purchaseNumber: lines.reduce((sum, { count }) => sum + count, 0),
      metadata: null,
      checkoutFees,
      items: order.items?.map(({ itemId, count, skus }) => ({ itemId, count, skus })),
    })
  }
  return order
}
