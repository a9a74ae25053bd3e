import { page } from '#/components/page'
import { ResaleRaffleRepaymentConfirmationTemplate } from './ResaleRaffleRepaymentConfirmationTemplate'
import { useResaleRaffleRepaymentConfirmation } from './useResaleRaffleRepaymentConfirmation'

export default page(useResaleRaffleRepaymentConfirmation, ResaleRaffleRepaymentConfirmationTemplate)
