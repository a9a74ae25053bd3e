import { expect, test } from 'vitest'
import { type PurchaseService, purchaseInAppProduct } from './purchases'

test.each([
  ['is sold out', [], undefined, 'iapProductNotPurchasable'],
  ['is cancelled', ['points'], { code: '1' }, 'iapPurchaseCanceled'],
  ['is refused', ['points'], { code: '2', error: { message: 'No card' } }, 'iapPaymentFailed'],
])('a purchase that %s fails with its text', async (_, products, failure, text) => {
  const store = {
    configure: async () => {},
    getProducts: async () => ({ products: products.map((identifier) => ({ identifier })) }),
    purchaseStoreProduct: () => Promise.reject(failure),
  } as unknown as PurchaseService
  await expect(purchaseInAppProduct('points', 'key', 'fan', false, (key) => key, store)).rejects.toThrow(text)
})
