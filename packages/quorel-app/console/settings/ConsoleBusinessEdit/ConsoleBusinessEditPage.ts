import { page } from '#/components/page'
import { ConsoleBusinessEditTemplate } from './ConsoleBusinessEditTemplate'
import { useConsoleBusinessEdit } from './useConsoleBusinessEdit'

export default page(useConsoleBusinessEdit, ConsoleBusinessEditTemplate)
