import type { Store } from '../store.ts'
import type { Context, Resolvers } from '../types.ts'
import { linesOf } from './cartLines.ts'
import { deposit, saleOf } from './ledger.ts'
import { admitPaying, planOf } from './memberships.ts'
import { sell } from './orders.ts'
import { releasePickups } from './pickupBookings.ts'
import { movePoints } from './points.ts'

/** Ends the wait, and gives the purchase if it was still waiting. */
function close(id: string, status: 'completed' | 'failed', store: Store) {
  const purchase = store.get('PendingPurchaseItem', id)
  const user = store.get('User', purchase?.userId)
  if (purchase?.status !== 'waiting_payment' || !user) return undefined
  purchase.status = status
  return { purchase, user, order: store.get('UserCartTransactionOrder', purchase.cartTransactionOrderId) }
}

/** The money of a purchase at a convenience store has arrived. */
export function settlePayment(id: string, store: Store) {
  const closed = close(id, 'completed', store)
  if (!closed) return { isPaid: false }
  const { artistId, userId, metadata, points } = closed.purchase
  const planId = metadata?.membership?.planId
  if (planId)
    admitPaying({ artistId, userId, paymentMethod: 'konbini' }, planOf(artistId, planId, store), store)
  if (closed.order) deposit(saleOf(closed.order), store)
  if (points) movePoints({ store, viewer: { id: userId } } as Context, 'get:charge', points)
  for (const [index, { item, skuId, count }] of linesOf(closed.purchase, store).entries()) {
    const serials = sell(store, item, skuId, count, closed.user.id, -count)
    const itemOrder = store.get('ItemOrder', closed.order?.itemOrderIds?.[index])
    if (itemOrder?.itemId === item.id) itemOrder.serialIds = serials.map((serial) => serial.id)
  }
  return { isPaid: true }
}

/** The deadline has passed: what was held back is on sale again. */
export function expirePayment(id: string, store: Store) {
  const closed = close(id, 'failed', store)
  if (!closed) return { isExpired: false }
  closed.purchase.expiredAt = Date.now()
  for (const { item, skuId, count } of linesOf(closed.purchase, store))
    sell(store, item, skuId, 0, closed.user.id, -count)
  if (closed.order) releasePickups(closed.order, store)
  return { isExpired: true }
}

export const payments: Resolvers = {
  User: {
    hasWaitingPaymentItems: ({ id }, _, { store }) =>
      !!store.find(
        'PendingPurchaseItem',
        ({ userId, status }) => userId === id && status === 'waiting_payment',
      ),
  },
  PendingPurchaseItem: {
    voucherUrl: ({ id }, _, { origin }) => `${origin}/local/voucher/${encodeURIComponent(id)}`,
  },
}
