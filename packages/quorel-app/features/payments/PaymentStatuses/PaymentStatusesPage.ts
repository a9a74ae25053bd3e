import { page } from '#/components/page'
import { PaymentStatusesTemplate } from './PaymentStatusesTemplate'
import { usePaymentStatuses } from './usePaymentStatuses'

export default page(usePaymentStatuses, PaymentStatusesTemplate)
