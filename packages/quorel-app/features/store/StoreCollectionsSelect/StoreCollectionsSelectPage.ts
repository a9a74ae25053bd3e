import { page } from '#/components/page'
import { StoreCollectionsSelectTemplate } from './StoreCollectionsSelectTemplate'
import { useStoreCollectionsSelect } from './useStoreCollectionsSelect'

export default page(useStoreCollectionsSelect, StoreCollectionsSelectTemplate)
