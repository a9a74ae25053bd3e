import { page } from '#/components/page'
import { NewStoreItemsTemplate } from './NewStoreItemsTemplate'
import { useNewStoreItems } from './useNewStoreItems'

export default page(useNewStoreItems, NewStoreItemsTemplate)
