import { page } from '#/components/page'
import { StoreItemPurchaseProceedTemplate } from './StoreItemPurchaseProceedTemplate'
import { useStoreItemPurchaseProceed } from './useStoreItemPurchaseProceed'

export default page(useStoreItemPurchaseProceed, StoreItemPurchaseProceedTemplate)
