import { page } from '#/components/page'
import { ConsoleUserOrdersTemplate } from './ConsoleUserOrdersTemplate'
import { useConsoleUserOrders } from './useConsoleUserOrders'

export default page(useConsoleUserOrders, ConsoleUserOrdersTemplate)
