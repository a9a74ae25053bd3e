import { page, perRecord } from '#/components/page'
import { OwnedItemDetailTemplate } from './OwnedItemDetailTemplate'
import { useOwnedItemDetail } from './useOwnedItemDetail'

export default perRecord(page(useOwnedItemDetail, OwnedItemDetailTemplate))
