import { page } from '#/components/page'
import { DeliveryInfoSettingTemplate } from './DeliveryInfoSettingTemplate'
import { useDeliveryInfoSetting } from './useDeliveryInfoSetting'

export default page(useDeliveryInfoSetting, DeliveryInfoSettingTemplate)
