import { page } from '#/components/page'
import { CollectionItemDetailTemplate } from './CollectionItemDetailTemplate'
import { useCollectionItemDetail } from './useCollectionItemDetail'

export default page(useCollectionItemDetail, CollectionItemDetailTemplate)
