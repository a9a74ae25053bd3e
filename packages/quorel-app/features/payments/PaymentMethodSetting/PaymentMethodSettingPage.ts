import { page } from '#/components/page'
import { PaymentMethodSettingTemplate } from './PaymentMethodSettingTemplate'
import { usePaymentMethodSetting } from './usePaymentMethodSetting'

export default page(usePaymentMethodSetting, PaymentMethodSettingTemplate)
