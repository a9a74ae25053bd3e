import { page } from '#/components/page'
import { LotteryApplicationDetailTemplate } from './LotteryApplicationDetailTemplate'
import { useLotteryApplicationDetail } from './useLotteryApplicationDetail'

export default page(useLotteryApplicationDetail, LotteryApplicationDetailTemplate)
