import { page } from '#/components/page'
import { ConsoleItemsTemplate } from './ConsoleItemsTemplate'
import { useConsoleItems } from './useConsoleItems'

export default page(useConsoleItems, ConsoleItemsTemplate)
