import { page } from '#/components/page'
import { OwnedItemNftItemDetailTemplate } from './OwnedItemNftItemDetailTemplate'
import { useOwnedItemNftItemDetail } from './useOwnedItemNftItemDetail'

export default page(useOwnedItemNftItemDetail, OwnedItemNftItemDetailTemplate)
