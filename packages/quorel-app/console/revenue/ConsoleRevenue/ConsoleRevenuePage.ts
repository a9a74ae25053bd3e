import { page } from '#/components/page'
import { ConsoleRevenueTemplate } from './ConsoleRevenueTemplate'
import { useConsoleRevenue } from './useConsoleRevenue'

export default page(useConsoleRevenue, ConsoleRevenueTemplate)
