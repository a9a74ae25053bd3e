import { page } from '#/components/page'
import { MyOwnedItemsTemplate } from './MyOwnedItemsTemplate'
import { useMyOwnedItems } from './useMyOwnedItems'

export default page(useMyOwnedItems, MyOwnedItemsTemplate)
