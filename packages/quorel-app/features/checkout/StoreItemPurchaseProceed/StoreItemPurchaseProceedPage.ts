import { page, perRecord } from '#/components/page'
import { StoreItemPurchaseProceedTemplate } from './StoreItemPurchaseProceedTemplate'
import { useStoreItemPurchaseProceed } from './useStoreItemPurchaseProceed'

export default perRecord(page(useStoreItemPurchaseProceed, StoreItemPurchaseProceedTemplate))
