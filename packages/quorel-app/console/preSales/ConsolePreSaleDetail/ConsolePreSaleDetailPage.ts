import { page } from '#/components/page'
import { ConsolePreSaleDetailTemplate } from './ConsolePreSaleDetailTemplate'
import { useConsolePreSaleDetail } from './useConsolePreSaleDetail'

export default page(useConsolePreSaleDetail, ConsolePreSaleDetailTemplate)
