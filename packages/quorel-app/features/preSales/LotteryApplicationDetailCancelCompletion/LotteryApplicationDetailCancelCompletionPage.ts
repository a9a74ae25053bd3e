import { page } from '#/components/page'
import { LotteryApplicationDetailCancelCompletionTemplate } from './LotteryApplicationDetailCancelCompletionTemplate'
import { useLotteryApplicationDetailCancelCompletion } from './useLotteryApplicationDetailCancelCompletion'

export default page(
  useLotteryApplicationDetailCancelCompletion,
  LotteryApplicationDetailCancelCompletionTemplate,
)
