import { page } from '#/components/page'
import { StoreDeliveryInfoTemplate } from './StoreDeliveryInfoTemplate'
import { useStoreDeliveryInfo } from './useStoreDeliveryInfo'

export default page(useStoreDeliveryInfo, StoreDeliveryInfoTemplate)
