import { failure } from '../failures.ts'
import { makeOrder } from '../seeds/purchases.ts'
import type { Store } from '../store.ts'
import type { Context, Row } from '../types.ts'
import { expectDelivery } from './deliveries.ts'
import { giveItem, serialsOf } from './holdings.ts'
import { konbiniFee, shippingFee } from './items.ts'
import { balanceOf, movePoints } from './points.ts'
import { missing, patronOf, requireUser } from './shared.ts'

export type Line = { item: Row<'Item'>; skuId?: string; count: number }

export const unitOf = (item: Row<'Item'>, skuId?: string | null) =>
  item.skuSettings?.units?.find(({ id }) => id === skuId)

const priceOf = ({ item, skuId }: Line) => unitOf(item, skuId)?.price ?? item.price ?? 0

export const itemsTotal = (lines: Line[]) => lines.reduce((sum, line) => sum + priceOf(line) * line.count, 0)

export function readLine(
  itemId: string,
  skuId: string | null | undefined,
  count: number,
  context: Context,
): Line {
  const item = context.store.get('Item', itemId)
  if (item?.salesStatus !== 'active' || !item.isPublished) throw missing('Item')
  return { item, skuId: skuId || undefined, count }
}

const left = (total: number | null | undefined, taken: (number | null | undefined)[]) =>
  total ? total - taken.reduce<number>((sum, part) => sum + (part ?? 0), 0) : Infinity

/** Refuses what is sold out, over a limit or for members alone. */
export function checkLines(lines: Line[], context: Context) {
  const errors = lines.flatMap(({ item, skuId, count }) => {
    const unit = unitOf(item, skuId)
    const stock = Math.min(
      left(item.issuedNumber, [item.purchasedNumber, item.pendingPurchaseNumber]),
      left(unit?.stock, [unit?.purchasedNumber, unit?.pendingPurchaseNumber]),
    )
    const owned = serialsOf(context.store, item.id, context.viewer.id).length
    const isOverLimit =
      owned + count > (item.purchaseLimitByUser || Infinity) ||
      count > (item.purchaseLimitPerOrder || Infinity)
    if (stock >= count && !isOverLimit) return []
    const [errorCode, userMessage] = isOverLimit
      ? ['ITEM_PURCHASE_LIMIT', '購入できる数を超えています']
      : ['ITEM_SOLD_OUT', '在庫が足りません']
    return [{ rawType: 'item_error', itemId: item.id, skuId: skuId ?? null, errorCode, userMessage }]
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

export const feesOf = (lines: Line[], isKonbini: boolean) => {
  const shipping = lines.some(({ item }) => item.type === 'merch') ? shippingFee() : null
  const konbini = isKonbini ? konbiniFee() : null
  return { shipping, konbini, collections: [], totalFee: (shipping?.fee ?? 0) + (konbini?.fee ?? 0) }
}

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
) {
  const user = requireUser(context)
  const total = itemsTotal(lines)
  const checkoutFees = feesOf(lines, isKonbini)
  checkLines(lines, context)
  if (sentTotal != null && ![total, total + checkoutFees.totalFee].includes(sentTotal)) {
    throw failure('The price has changed.', {
      errorCode: 'PRICE_CHANGED',
      userMessage: '価格が変わりました。内容をご確認ください',
    })
  }
  const inPoints = lines[0]?.item.paymentType === 'prepaid_point'
  if (inPoints && balanceOf(context) < total) {
    throw failure('Not enough points.', {
      errorCode: 'INSUFFICIENT_PREPAID_POINT_BALANCE',
      userMessage: 'ポイントが足りません',
    })
  }
  if (total && !inPoints && !isKonbini && !user.credit) {
    throw failure('No card.', { errorCode: 'NO_PAYMENT_SOURCE', userMessage: 'カードを登録してください' })
  }
  if (inPoints && total) movePoints(context, 'consume:purchase', -total)

  const { store } = context
  const sold = lines.map((line) => {
    const { item, skuId, count } = line
    const serials = isKonbini
      ? sell(store, item, skuId, 0, user.id, count)
      : sell(store, item, skuId, count, user.id)
    return { ...line, serialIds: serials.map(({ id }) => id) }
  })
  const order = makeOrder(store, { userId: user.id, createdAt: Date.now(), isKonbini }, sold)
  Object.assign(order, { checkoutFees, totalAmount: total + checkoutFees.totalFee })
  if (isKonbini) {
    order.pendingPurchaseItem = store.insert('PendingPurchaseItem', {
      userId: user.id,
      artistId: order.artistId,
      status: 'waiting_payment',
      createdAt: Date.now(),
      expiredAt: Date.now() + 3 * 86_400_000,
      voucherUrl: 'https://pay.example.com/voucher',
      cartTransactionOrderId: order.id,
      purchaseNumber: lines.reduce((sum, { count }) => sum + count, 0),
      metadata: null,
      checkoutFees,
      items: order.items?.map(({ itemId, count, skus }) => ({ itemId, count, skus })),
    })
    user.hasWaitingPaymentItems = true
  }
  return order
}
