import { expect, test } from 'vitest'
import { type PurchaseService, purchaseInAppProduct } from '#/shell/services/purchases'
import { getBrowserName } from './device/deviceInfo'
import { fillTemplate, isHttpUrl, safeEncodeUri } from './links'
import { listOpenDaysOfMonth } from './openDays'
import { toAbsoluteAppUrl } from './sharing/appAddresses'

test.each([
  ['a b/?c=1', 'a%20b/?c=1'],
  ['a%20b', 'a%20b'],
  ['100%', '100%25'],
  ['', ''],
])('the address %s is encoded once', (text, encoded) => expect(safeEncodeUri(text)).toBe(encoded))

test('links are filled, told apart and made whole', () => {
  expect(fillTemplate('/u/{uid}?again={uid}', { uid: '$&' })).toBe('/u/$&?again={uid}')
  expect(isHttpUrl('HTTPS://example.com')).toBe(true)
  expect(isHttpUrl('https:///example.com')).toBe(false)
  expect(toAbsoluteAppUrl('/events/:eventId', { eventId: 'e 1' })).toBe(`${location.origin}/events/e%201`)
  expect(getBrowserName('Mozilla/5.0 Chrome/130.0 Safari/537.36 Edg/130.0')).toBe('Chrome')
})

test.each([
  ['always', {}, '202402', 29],
  [
    'but for a closed day',
    { startedAt: '2024-02-10', endedAt: '2024-02-12', closeDate: ['2024-02-11'] },
    '202402',
    2,
  ],
  ['from a day on', { startedAt: '2024-02-10T15:00' }, '202402', 20],
  ['in another month', { endedAt: '2024-01-31' }, '202402', 0],
])('open %s', (_, days, month, count) => expect(listOpenDaysOfMonth(days, month)).toHaveLength(count))

test.each([
  ['is sold out', [], undefined, 'iapProductNotPurchasable'],
  ['is cancelled', ['points'], { code: '1' }, 'iapPurchaseCanceled'],
  ['is refused with a reason', ['points'], { code: '2', error: { message: 'No card' } }, 'No card'],
  ['is refused', ['points'], { code: '2' }, 'iapPaymentFailed'],
])('a purchase that %s fails with its text', async (_, products, failure, text) => {
  const store = {
    configure: async () => {},
    getProducts: async () => ({ products: products.map((identifier) => ({ identifier })) }),
    purchaseStoreProduct: () => Promise.reject(failure),
  } as unknown as PurchaseService
  await expect(purchaseInAppProduct('points', 'key', 'fan', false, (key) => key, store)).rejects.toThrow(text)
})
