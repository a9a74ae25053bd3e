import { expect, test } from 'vitest'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { type PurchaseService, purchaseInAppProduct } from './purchases'

test.each<[string, string[], object | undefined, string | typeof NoAnswerError]>([
  ['is sold out', [], undefined, 'iapProductNotPurchasable'],
  ['is cancelled', ['points'], { code: '1' }, 'iapPurchaseCanceled'],
  ['is refused', ['points'], { code: '4', error: { message: 'No card' } }, 'iapPaymentFailed'],
  ['met a problem of the store', ['points'], { code: '2' }, NoAnswerError],
  ['lost its line', ['points'], new Error('Offline'), NoAnswerError],
])('a purchase that %s fails so', async (_, products, failure, reason) => {
  const store = {
    configure: async () => {},
    getProducts: async () => ({ products: products.map((identifier) => ({ identifier })) }),
    purchaseStoreProduct: () => Promise.reject(failure),
  } as unknown as PurchaseService
  await expect(purchaseInAppProduct('points', 'key', 'fan', false, (key) => key, store)).rejects.toThrow(
    reason,
  )
})
