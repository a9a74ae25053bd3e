import { page } from '#/components/page'
import { LotteryCompletionTemplate } from './LotteryCompletionTemplate'
import { useLotteryCompletion } from './useLotteryCompletion'

export default page(useLotteryCompletion, LotteryCompletionTemplate)
