import { page } from '#/components/page'
import { CollectionDetailTemplate } from './CollectionDetailTemplate'
import { useCollectionDetail } from './useCollectionDetail'

export default page(useCollectionDetail, CollectionDetailTemplate)
