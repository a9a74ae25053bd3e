import { page } from '#/components/page'
import { ConsoleCollectionEditTemplate } from './ConsoleCollectionEditTemplate'
import { useConsoleCollectionEdit } from './useConsoleCollectionEdit'

export default page(useConsoleCollectionEdit, ConsoleCollectionEditTemplate)
