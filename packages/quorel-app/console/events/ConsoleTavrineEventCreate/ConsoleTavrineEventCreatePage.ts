import { page } from '#/components/page'
import { ConsoleEventCreateTemplate } from './ConsoleEventCreateTemplate'
import { useConsoleEventCreate } from './useConsoleEventCreate'

export default page(useConsoleEventCreate, ConsoleEventCreateTemplate)
