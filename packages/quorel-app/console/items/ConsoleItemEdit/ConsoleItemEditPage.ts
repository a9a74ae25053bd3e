import { page } from '#/components/page'
import { ConsoleItemEditTemplate } from './ConsoleItemEditTemplate'
import { useConsoleItemEdit } from './useConsoleItemEdit'

export default page(useConsoleItemEdit, ConsoleItemEditTemplate)
