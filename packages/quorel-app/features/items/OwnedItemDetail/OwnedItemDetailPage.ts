import { page } from '#/components/page'
import { OwnedItemDetailTemplate } from './OwnedItemDetailTemplate'
import { useOwnedItemDetail } from './useOwnedItemDetail'

export default page(useOwnedItemDetail, OwnedItemDetailTemplate)
