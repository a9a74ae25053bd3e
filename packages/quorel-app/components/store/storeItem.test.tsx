import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { StoreItemStockLabel } from './StoreItemStockLabel'
import { isInResale, remainingStock, type StoreItem, storeItemPrice } from './storeItem'

const units = (...prices: (number | null)[]) => ({
  skuSettings: { units: prices.map((price) => ({ price })) },
})

test.each([
  ['one price', { price: 12_000 }, '12,000'],
  ['variants of different prices', { price: 500, ...units(600, 400, 400) }, '400〜'],
  ['variants of one price', { price: 500, ...units(700, 700) }, '700'],
  ['variants without a price of their own', { price: 500, ...units(null, null) }, '500'],
  ['one variant without a price of its own', { price: 300, ...units(500, null) }, '300〜'],
  ['only the variants have prices', { price: 0, ...units(600, 400) }, '400〜'],
  ['variants that all cost nothing', { price: 500, ...units(0, 0) }, null],
  ['one variant that costs nothing', { price: 500, ...units(0, null) }, '0〜'],
  ['no variants yet', { price: 500, ...units() }, '500'],
  ['free', { price: 0 }, null],
])('price: %s', (_, item, expected) => {
  expect(storeItemPrice(fixture<StoreItem>(item))).toBe(expected)
})

const stock = (purchasedNumber: number, more: StoreItem = {}): StoreItem => ({
  issuedNumber: 100,
  purchasedNumber,
  salesStatus: 'active',
  hideSalesNumber: false,
  ...more,
})

test.each([
  ['nearly sold out', stock(91), '残り9/100'],
  ['sold out', stock(100), '売り切れ'],
  ['the rest is waiting for payment', stock(90, { pendingPurchaseNumber: 10 }), '売り切れ'],
  ['more sold than issued', stock(95, { pendingPurchaseNumber: 8 }), '売り切れ'],
  ['stopped', stock(10, { salesStatus: 'stopped' }), '販売停止'],
  ['hidden count', stock(10, { hideSalesNumber: true }), ''],
  ['hidden count, sold out', stock(100, { hideSalesNumber: true }), '売り切れ'],
  ['unlimited', stock(10, { issuedNumber: null }), ''],
])('stock: %s', (_, item, expected) => {
  const { container } = render(<StoreItemStockLabel item={item} remainingNumber={remainingStock(item)} />)
  expect(container.textContent).toBe(expected)
})

const period = (startedAt: unknown, endedAt: unknown) =>
  ({ resaleEnabled: true, metadata: { ticket: { resalePeriod: { startedAt, endedAt } } } }) as StoreItem

test.each([
  ['in its last second', stock(100, period({ _seconds: 100 }, { _seconds: 200 })), true],
  ['one ticket left', stock(99, period({ _seconds: 100 }, { _seconds: 200 })), false],
  ['over', stock(100, period({ _seconds: 100 }, { _seconds: 199 })), false],
  ['a period in another form', stock(100, period(100, 200)), false],
])('resale: %s', (_, item, expected) => {
  expect(isInResale(item, 200_900)).toBe(expected)
})
