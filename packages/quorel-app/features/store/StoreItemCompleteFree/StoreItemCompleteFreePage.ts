import { page } from '#/components/page'
import { StoreItemCompleteFreeTemplate } from './StoreItemCompleteFreeTemplate'
import { useStoreItemCompleteFree } from './useStoreItemCompleteFree'

export default page(useStoreItemCompleteFree, StoreItemCompleteFreeTemplate)
