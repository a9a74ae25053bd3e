import { page, perRecord } from '#/components/page'
import { CollectionItemDetailTemplate } from './CollectionItemDetailTemplate'
import { useCollectionItemDetail } from './useCollectionItemDetail'

export default perRecord(page(useCollectionItemDetail, CollectionItemDetailTemplate))
