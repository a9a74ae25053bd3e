import { page } from '#/components/page'
import { ConsoleOrderDetailTemplate } from './ConsoleOrderDetailTemplate'
import { useConsoleOrderDetail } from './useConsoleOrderDetail'

export default page(useConsoleOrderDetail, ConsoleOrderDetailTemplate)
