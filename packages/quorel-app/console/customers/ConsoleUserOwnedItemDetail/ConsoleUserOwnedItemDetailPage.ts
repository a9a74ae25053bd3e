import { page } from '#/components/page'
import { ConsoleUserOwnedItemDetailTemplate } from './ConsoleUserOwnedItemDetailTemplate'
import { useConsoleUserOwnedItemDetail } from './useConsoleUserOwnedItemDetail'

export default page(useConsoleUserOwnedItemDetail, ConsoleUserOwnedItemDetailTemplate)
