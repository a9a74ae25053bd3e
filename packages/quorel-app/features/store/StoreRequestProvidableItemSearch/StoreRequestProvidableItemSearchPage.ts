import { page } from '#/components/page'
import { StoreRequestProvidableItemSearchTemplate } from './StoreRequestProvidableItemSearchTemplate'
import { useStoreRequestProvidableItemSearch } from './useStoreRequestProvidableItemSearch'

export default page(useStoreRequestProvidableItemSearch, StoreRequestProvidableItemSearchTemplate)
