import { page } from '#/components/page'
import { ConsoleEventEditTemplate } from './ConsoleEventEditTemplate'
import { useConsoleEventEdit } from './useConsoleEventEdit'

export default page(useConsoleEventEdit, ConsoleEventEditTemplate)
