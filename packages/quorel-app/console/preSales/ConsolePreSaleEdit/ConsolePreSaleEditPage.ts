import { page } from '#/components/page'
import { ConsolePreSaleEditTemplate } from './ConsolePreSaleEditTemplate'
import { useConsolePreSaleEdit } from './useConsolePreSaleEdit'

export default page(useConsolePreSaleEdit, ConsolePreSaleEditTemplate)
