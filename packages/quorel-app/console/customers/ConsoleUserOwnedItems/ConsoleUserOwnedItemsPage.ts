import { page } from '#/components/page'
import { ConsoleUserOwnedItemsTemplate } from './ConsoleUserOwnedItemsTemplate'
import { useConsoleUserOwnedItems } from './useConsoleUserOwnedItems'

export default page(useConsoleUserOwnedItems, ConsoleUserOwnedItemsTemplate)
