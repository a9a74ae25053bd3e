import { page } from '#/components/page'
import { StoreItemPurchaseCompleteTemplate } from './StoreItemPurchaseCompleteTemplate'
import { useStoreItemPurchaseComplete } from './useStoreItemPurchaseComplete'

export default page(useStoreItemPurchaseComplete, StoreItemPurchaseCompleteTemplate)
