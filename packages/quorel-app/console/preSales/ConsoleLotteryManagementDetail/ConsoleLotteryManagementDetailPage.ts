import { page } from '#/components/page'
import { ConsoleLotteryManagementDetailTemplate } from './ConsoleLotteryManagementDetailTemplate'
import { useConsoleLotteryManagementDetail } from './useConsoleLotteryManagementDetail'

export default page(useConsoleLotteryManagementDetail, ConsoleLotteryManagementDetailTemplate)
