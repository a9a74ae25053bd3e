import { expect, test } from 'vitest'
import { type PendingPurchase, readPendingPurchase } from './pendingPurchase'

const join = (planId: string) => ({ metadata: { membership: { planId } }, items: [], totalPrice: 0 })
const goods = (paymentType: string) => ({ items: [{ item: { paymentType } }], totalPrice: 1000 })

test.each<[string, object, string, number | undefined, string]>([
  ['a join', join('year'), 'membership', 5000, '/manage/membership'],
  ['a join of a plan that is gone', join('gone'), 'membership', undefined, '/manage/membership'],
  ['a cart', { ...goods('cash'), cartTransactionOrderId: 'o1' }, 'cash', 1200, '/purchaseOrders/o1'],
  ['goods without an order', goods('cash'), 'cash', 1200, '/purchaseOrders'],
])('%s costs the same on the list and in its detail', (_, fields, kind, amount, resultPath) => {
  const read = readPendingPurchase({
    artist: { subscription: { products: [{ plans: [{ planId: 'year', amount: 5000 }] }] } },
    checkoutFees: { totalFee: 200, konbini: { fee: 200 } },
    ...fields,
  } as unknown as PendingPurchase)
  expect(read).toMatchObject({ kind, amount, resultPath })
  expect(read.bill?.total).toBe(amount)
})
