import { page } from '#/components/page'
import { StoreCollectionDetailTemplate } from './StoreCollectionDetailTemplate'
import { useStoreCollectionDetail } from './useStoreCollectionDetail'

export default page(useStoreCollectionDetail, StoreCollectionDetailTemplate)
