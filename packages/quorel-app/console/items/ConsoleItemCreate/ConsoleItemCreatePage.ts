import { page } from '#/components/page'
import { ConsoleItemCreateTemplate } from './ConsoleItemCreateTemplate'
import { useConsoleItemCreate } from './useConsoleItemCreate'

export default page(useConsoleItemCreate, ConsoleItemCreateTemplate)
