import { page } from '#/components/page'
import { ConsoleItemOrdersTemplate } from './ConsoleItemOrdersTemplate'
import { useConsoleItemOrders } from './useConsoleItemOrders'

export default page(useConsoleItemOrders, ConsoleItemOrdersTemplate)
