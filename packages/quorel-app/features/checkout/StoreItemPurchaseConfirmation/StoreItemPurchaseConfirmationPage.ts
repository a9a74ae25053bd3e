import { page } from '#/components/page'
import { StoreItemPurchaseConfirmationTemplate } from './StoreItemPurchaseConfirmationTemplate'
import { useStoreItemPurchaseConfirmation } from './useStoreItemPurchaseConfirmation'

export default page(useStoreItemPurchaseConfirmation, StoreItemPurchaseConfirmationTemplate)
