import { page, perRecord } from '#/components/page'
import { StoreItemPurchaseConfirmationTemplate } from './StoreItemPurchaseConfirmationTemplate'
import { useStoreItemPurchaseConfirmation } from './useStoreItemPurchaseConfirmation'

export default perRecord(page(useStoreItemPurchaseConfirmation, StoreItemPurchaseConfirmationTemplate))
