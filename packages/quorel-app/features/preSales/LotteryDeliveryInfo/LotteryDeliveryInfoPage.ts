import { page } from '#/components/page'
import { LotteryDeliveryInfoTemplate } from './LotteryDeliveryInfoTemplate'
import { useLotteryDeliveryInfo } from './useLotteryDeliveryInfo'

export default page(useLotteryDeliveryInfo, LotteryDeliveryInfoTemplate)
