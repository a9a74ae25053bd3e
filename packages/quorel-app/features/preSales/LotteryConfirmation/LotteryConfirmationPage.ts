import { page } from '#/components/page'
import { LotteryConfirmationTemplate } from './LotteryConfirmationTemplate'
import { useLotteryConfirmation } from './useLotteryConfirmation'

export default page(useLotteryConfirmation, LotteryConfirmationTemplate)
