import { page } from '#/components/page'
import { ConsolePostEditTemplate } from './ConsolePostEditTemplate'
import { useConsolePostEdit } from './useConsolePostEdit'

export default page(useConsolePostEdit, ConsolePostEditTemplate)
