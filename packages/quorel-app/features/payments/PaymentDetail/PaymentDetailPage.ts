import { page } from '#/components/page'
import { PaymentDetailTemplate } from './PaymentDetailTemplate'
import { usePaymentDetail } from './usePaymentDetail'

export default page(usePaymentDetail, PaymentDetailTemplate)
