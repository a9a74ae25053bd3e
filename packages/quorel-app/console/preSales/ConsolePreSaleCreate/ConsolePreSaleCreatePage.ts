import { page } from '#/components/page'
import { ConsolePreSaleCreateTemplate } from './ConsolePreSaleCreateTemplate'
import { useConsolePreSaleCreate } from './useConsolePreSaleCreate'

export default page(useConsolePreSaleCreate, ConsolePreSaleCreateTemplate)
