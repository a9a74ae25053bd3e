import { isSoldAsPlatformAppOnIos } from '#/shell/config/tenantTraits'
import type { Platform } from '#/shell/device/platform'
import {
  findSubscriptionProductId,
  type PurchaseService,
  purchaseInAppProduct,
} from '#/shell/services/purchases'
import { generateRandomHashId } from '#/shell/services/transactionId'

interface InAppPurchase {
  artistId: string
  userId: string
  platform: Platform
  applicationKey: string
  /** The key of this platform's purchase service. */
  storeKey: string
}

interface InAppServices<Recorded> {
  /** The phone's own unless given. */
  store?: PurchaseService
  t: Parameters<typeof purchaseInAppProduct>[4]
  lock: (uuid: string) => Promise<boolean | null | undefined>
  record: (purchase: { productId: string; uuid: string; app: string; artistId: string }) => Promise<Recorded>
}

const newUuid = () => generateRandomHashId().replace(/(.{8})(.{4}).(.{3}).(.{3})/, '$1-$2-4$3-8$4-')

/** Buys the artist's membership in the phone's store and has it recorded. Ends with the first failure; nothing is repeated. */
export async function purchaseMembershipInApp<Recorded>(
  { artistId, userId, platform, applicationKey, storeKey }: InAppPurchase,
  { store, t, lock, record }: InAppServices<Recorded>,
) {
  const isIos = platform === 'ios'
  const productId = await findSubscriptionProductId(artistId, storeKey, userId, isIos, store)
  const uuid = newUuid()
  if (!(await lock(uuid))) throw new Error('tryLockForNativePurchaseError')
  await purchaseInAppProduct(productId, storeKey, userId, true, t, store)
  if (!(await lock(uuid))) throw new Error('tryLockForSyncError')
  const app = isIos && isSoldAsPlatformAppOnIos(applicationKey) ? 'quorel' : applicationKey
  return record({ productId, uuid, app, artistId })
}
