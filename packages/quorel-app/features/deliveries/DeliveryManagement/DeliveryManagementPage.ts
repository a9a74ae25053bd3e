import { page } from '#/components/page'
import { DeliveryManagementTemplate } from './DeliveryManagementTemplate'
import { useDeliveryManagement } from './useDeliveryManagement'

export default page(useDeliveryManagement, DeliveryManagementTemplate)
