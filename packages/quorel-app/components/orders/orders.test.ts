import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { getSkuAwarePrice } from '#/components/items/sku'
import { checkoutBill } from './checkoutBill'
import {
  groupCartItemsByCollection,
  groupOrderItemsByCollection,
  orderLines,
  paidOrderLines,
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

type Variant = [count: number, price: number | null]

test.each<[string, number | null, Variant[], number[]]>([
  ['the one variant has another price by now', 4100, [[1, 5000]], [4100]],
  [
    'all follow the item',
    12_300,
    [
      [1, 900],
      [2, null],
    ],
    [4100, 4100],
  ],
  [
    'one has a price of its own',
    5100,
    [
      [2, 900],
      [1, 1100],
    ],
    [2000, 1100],
  ],
  [
    'one is free',
    1500,
    [
      [1, 0],
      [2, 900],
    ],
    [0, 750],
  ],
  ['without variants', 1500, [], [750]],
  ['the service does not say', null, [[2, 1100]], [1100]],
])('a paid order shows what it cost: %s', (_, amount, variants, expected) => {
  const skus = variants.map(([count, price], index) => ({
    skuId: `${index}`,
    count,
    sku: { id: `${index}`, price },
  }))
  const item = { id: 'item', price: 900, paymentType: 'prepaid_point' }
  const lines = paidOrderLines([{ amount, count: 2, item, skus }], 'cash')
  expect(lines.map((line) => getSkuAwarePrice(line.item).price)).toEqual(expected)
  expect(lines[0]?.item?.paymentType).toBe('cash')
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
