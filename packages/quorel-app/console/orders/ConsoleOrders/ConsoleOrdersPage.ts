import { page } from '#/components/page'
import { ConsoleOrdersTemplate } from './ConsoleOrdersTemplate'
import { useConsoleOrders } from './useConsoleOrders'

export default page(useConsoleOrders, ConsoleOrdersTemplate)
