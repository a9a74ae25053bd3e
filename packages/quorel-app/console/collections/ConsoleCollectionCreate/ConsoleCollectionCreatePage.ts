import { page } from '#/components/page'
import { ConsoleCollectionCreateTemplate } from './ConsoleCollectionCreateTemplate'
import { useConsoleCollectionCreate } from './useConsoleCollectionCreate'

export default page(useConsoleCollectionCreate, ConsoleCollectionCreateTemplate)
