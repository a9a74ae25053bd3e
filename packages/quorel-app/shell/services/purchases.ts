import { registerPlugin } from '@capacitor/core'
import { isNativeApp } from '#/shell/device/platform'

type StorePackage = {
  identifier: string
  product: { identifier?: string; subscriptionOptions?: { productId?: string }[] | null }
}

type StoreProduct = { identifier: string }

type StorePurchase = { productIdentifier: string }

export interface PurchaseService {
  setLogLevel(options: { level: 'INFO' }): Promise<void>
  configure(options: { apiKey: string; appUserID?: string }): Promise<void>
  getOfferings(): Promise<{ all: Record<string, { availablePackages: StorePackage[] } | undefined> }>
  getProducts(options: {
    productIdentifiers: string[]
    type: 'SUBSCRIPTION' | 'NON_SUBSCRIPTION'
  }): Promise<{ products: StoreProduct[] }>
  purchaseStoreProduct(options: { product: StoreProduct }): Promise<StorePurchase>
}

const purchaseService = registerPlugin<PurchaseService>('Purchases', {
  web: {
    async setLogLevel() {},
    async configure() {},
    async getOfferings() {
      return { all: {} }
    },
    async getProducts() {
      return { products: [] }
    },
  },
})

export async function configurePurchases(apiKey: string) {
  if (!isNativeApp()) return
  await purchaseService.setLogLevel({ level: 'INFO' })
  await purchaseService.configure({ apiKey })
}

export async function findSubscriptionProductId(
  pattern: string,
  apiKey: string,
  appUserID: string,
  isStoreProduct: boolean,
  service = purchaseService,
) {
  await service.configure({ apiKey, appUserID })
  const { all } = await service.getOfferings()
  const ids = (all.patrons?.availablePackages ?? [])
    .filter(({ identifier }) => new RegExp(pattern).test(identifier))
    .map(({ product }) => (isStoreProduct ? product.identifier : product.subscriptionOptions?.[0]?.productId))
  const productId = ids.find(Boolean)
  if (!productId) throw new Error('productIdNotFound')
  return productId
}

const cancelled = '1'

type StoreFailure = { code?: string | number; error?: { message?: string } }

/** Buys one product of the phone's store. Fails with a text for the user. */
export async function purchaseInAppProduct(
  productId: string,
  apiKey: string,
  appUserID: string,
  isSubscription: boolean | null | undefined,
  t: (key: 'iapProductNotPurchasable' | 'iapPurchaseCanceled' | 'iapPaymentFailed') => string,
  service = purchaseService,
) {
  await service.configure({ apiKey, appUserID })
  const { products } = await service.getProducts({
    productIdentifiers: [productId],
    type: isSubscription ? 'SUBSCRIPTION' : 'NON_SUBSCRIPTION',
  })
  const [product] = products
  if (!product) throw new Error(t('iapProductNotPurchasable'))
  try {
    return await service.purchaseStoreProduct({ product })
  } catch (failure) {
    const { code, error } = failure as StoreFailure
    if (String(code) === cancelled) throw new Error(t('iapPurchaseCanceled'))
    throw new Error(t('iapPaymentFailed'), { cause: error })
  }
}
