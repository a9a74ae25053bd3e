import { page } from '#/components/page'
import { LotteryApplicationDetailPaymentConfirmationTemplate } from './LotteryApplicationDetailPaymentConfirmationTemplate'
import { useLotteryApplicationDetailPaymentConfirmation } from './useLotteryApplicationDetailPaymentConfirmation'

export default page(
  useLotteryApplicationDetailPaymentConfirmation,
  LotteryApplicationDetailPaymentConfirmationTemplate,
)
