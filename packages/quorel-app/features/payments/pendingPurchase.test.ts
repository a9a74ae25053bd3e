import { expect, test } from 'vitest'
import { type PendingPurchase, readPendingPurchase } from './pendingPurchase'

const join = (planId: string) => ({ metadata: { membership: { planId } }, items: [], totalPrice: 0 })
const goods = (paymentType: string) => ({ items: [{ item: { paymentType } }], totalPrice: 1000 })
const order = (amount: number) => ({
  id: 'o1',
  paymentType: 'cash' as const,
  items: [{ itemId: 'shirt', amount }],
})

test('goods cost what they did when they were ordered, also line by line', () => {
  const items = [{ itemId: 'shirt', count: 2, item: { id: 'shirt', paymentType: 'cash', price: 900 } }]
  const purchase = { items, totalPrice: 1800, checkoutFees: { totalFee: 200, konbini: { fee: 200 } } }
  const read = (ordered?: Parameters<typeof readPendingPurchase>[1]) => {
    const { amount, bill, lines } = readPendingPurchase(purchase as unknown as PendingPurchase, ordered)
    return [amount, bill?.total, lines[0]?.item?.price]
  }
  expect(read(order(1000))).toEqual([1200, 1200, 500])
  expect(read(order(0))).toEqual([2000, 2000, 900])
  expect(read()).toEqual([2000, 2000, 900])
})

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

test('a ticket that costs points elsewhere is paid in yen, with the fee, if it was ordered so', () => {
  const checkoutFees = { totalFee: 200, konbini: { fee: 200 } }
  const purchase = { ...goods('prepaid_point'), checkoutFees } as unknown as PendingPurchase
  expect(readPendingPurchase(purchase, order(0))).toMatchObject({
    kind: 'cash',
    amount: 1200,
    bill: { unit: 'yen', total: 1200 },
  })
})
