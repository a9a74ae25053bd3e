import { page } from '#/components/page'
import { LotteryUserInfoTemplate } from './LotteryUserInfoTemplate'
import { useLotteryUserInfo } from './useLotteryUserInfo'

export default page(useLotteryUserInfo, LotteryUserInfoTemplate)
