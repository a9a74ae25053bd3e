import { registerPlugin } from '@capacitor/core'
import { isNativeApp } from '#/shell/device/platform.ts'

type StorePackage = {
  identifier: string
  product: { identifier?: string; subscriptionOptions?: { productId?: string }[] | null }
}

export interface PurchaseService {
  setLogLevel(options: { level: 'INFO' }): Promise<void>
  configure(options: { apiKey: string; appUserID?: string }): Promise<void>
  getOfferings(): Promise<{ all: Record<string, { availablePackages: StorePackage[] } | undefined> }>
}

const purchaseService = registerPlugin<PurchaseService>('Purchases', {
  web: {
    async setLogLevel() {},
    async configure() {},
    async getOfferings() {
      return { all: {} }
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
