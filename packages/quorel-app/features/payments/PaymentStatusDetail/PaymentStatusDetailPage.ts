import { page } from '#/components/page'
import { PaymentStatusDetailTemplate } from './PaymentStatusDetailTemplate'
import { usePaymentStatusDetail } from './usePaymentStatusDetail'

export default page(usePaymentStatusDetail, PaymentStatusDetailTemplate)
