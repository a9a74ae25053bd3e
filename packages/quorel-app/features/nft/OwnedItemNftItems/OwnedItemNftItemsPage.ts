import { page } from '#/components/page'
import { OwnedItemNftItemsTemplate } from './OwnedItemNftItemsTemplate'
import { useOwnedItemNftItems } from './useOwnedItemNftItems'

export default page(useOwnedItemNftItems, OwnedItemNftItemsTemplate)
