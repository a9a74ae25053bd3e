import { page } from '#/components/page'
import { UserOwnedItemsTemplate } from './UserOwnedItemsTemplate'
import { useUserOwnedItems } from './useUserOwnedItems'

export default page(useUserOwnedItems, UserOwnedItemsTemplate)
