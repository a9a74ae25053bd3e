import { page } from '#/components/page'
import { LotteryDetailTemplate } from './LotteryDetailTemplate'
import { useLotteryDetail } from './useLotteryDetail'

export default page(useLotteryDetail, LotteryDetailTemplate)
