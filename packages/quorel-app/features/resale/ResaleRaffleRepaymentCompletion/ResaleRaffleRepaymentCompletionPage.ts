import { page } from '#/components/page'
import { ResaleRaffleRepaymentCompletionTemplate } from './ResaleRaffleRepaymentCompletionTemplate'
import { useResaleRaffleRepaymentCompletion } from './useResaleRaffleRepaymentCompletion'

export default page(useResaleRaffleRepaymentCompletion, ResaleRaffleRepaymentCompletionTemplate)
