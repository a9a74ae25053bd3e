import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { getSkuAwarePrice } from '#/components/items/sku'
import { checkoutBill } from './checkoutBill'
import {
  groupCartItemsByCollection,
  groupOrderItemsByCollection,
  orderLines,
  paidUnitPrice,
} from './orderLines'

test('what has no collection is first in a cart and last in an order', () => {
  const entries = ['a', null, 'b', 'a'].map((id, count) => ({
    count,
    item: { collection: id ? { id } : null },
  }))
  const counts = (groups: { items: typeof entries }[]) =>
    groups.map(({ items }) => items.map(({ count }) => count))
  expect(counts(groupCartItemsByCollection(entries))).toEqual([[1], [0, 3], [2]])
  expect(counts(groupOrderItemsByCollection(entries))).toEqual([[0, 3], [2], [1]])
})

test('a line costs what its own variant does, also nothing, and else what its item does', () => {
  const item = { id: 'item', price: 500, sku: { id: 'first', price: 900 } }
  const unit = (skuId: string, price: number | null) => ({ skuId, count: 1, sku: { id: skuId, price } })
  const lines = orderLines([
    { count: 2, item, skus: [unit('free', 0), null, unit('plain', null)] },
    { count: 1, item, skus: [] },
  ])
  expect(lines.map((line) => [line.skuId, getSkuAwarePrice(line.item).price])).toEqual([
    ['free', 0],
    ['plain', 500],
    [undefined, 500],
  ])
})

test.each([
  [500, 500],
  [0, 750],
])('beside a variant at %i, the others of an order of 1,500 cost %i', (price, expected) => {
  const skus = [
    { count: 1, sku: { id: 'a', price } },
    { count: 2, sku: { id: 'b', price: null } },
  ]
  expect(paidUnitPrice({ amount: 1500, count: 3, skus })).toBe(expected)
})

test.each([
  [1000, 'credit_card', 1650],
  [1000, 'konbini', 1850],
  [0, 'credit_card', 650],
] as const)('products for %i by %s come to %i', (products, way, total) => {
  const cart = fixture<Parameters<typeof checkoutBill>[0]>({
    items: [{ item: { collection: { id: 'a', title: 'A' } } }],
    checkoutFees: {
      collections: [{ id: 'a:order', fee: 50 }, null as never],
      shipping: { fee: 600 },
      konbini: { fee: 200 },
    },
  })
  const bill = checkoutBill(cart, products, way)
  expect(bill.total).toBe(total)
  expect(bill.lines[1]?.collectionTitle).toBe('A')
})
