import { page } from '#/components/page'
import { ConsolePostCreateTemplate } from './ConsolePostCreateTemplate'
import { useConsolePostCreate } from './useConsolePostCreate'

export default page(useConsolePostCreate, ConsolePostCreateTemplate)
