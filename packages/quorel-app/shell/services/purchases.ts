import { registerPlugin } from '@capacitor/core'
import { NoAnswerError } from '#/shell/data/serviceFailure'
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

/** The store's own no, by its code: after any other failure it may have charged. */
const refusals = {
  1: 'iapPurchaseCanceled',
  // The device may not buy, or its way to pay isn't good.
  3: 'iapPaymentFailed',
  4: 'iapPaymentFailed',
  5: 'iapProductNotPurchasable',
} as const

type StoreFailure = { code?: keyof typeof refusals; error?: { message?: string } }

/** Buys one product of the phone's store. Fails with a text for the user, or `NoAnswerError` if it may have paid. */
export async function purchaseInAppProduct(
  productId: string,
  apiKey: string,
  appUserID: string,
  isSubscription: boolean | null | undefined,
  t: (key: (typeof refusals)[keyof typeof refusals]) => string,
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
    const { code, error = failure } = failure as StoreFailure
    const refusal = code && refusals[code]
    throw refusal ? new Error(t(refusal), { cause: error }) : new NoAnswerError(undefined, { cause: error })
  }
}
