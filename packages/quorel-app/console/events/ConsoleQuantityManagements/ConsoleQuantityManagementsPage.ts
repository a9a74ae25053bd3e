import { page } from '#/components/page'
import { ConsoleQuantityManagementsTemplate } from './ConsoleQuantityManagementsTemplate'
import { useConsoleQuantityManagements } from './useConsoleQuantityManagements'

export default page(useConsoleQuantityManagements, ConsoleQuantityManagementsTemplate)
