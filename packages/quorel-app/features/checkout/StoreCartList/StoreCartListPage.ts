import { page } from '#/components/page'
import { StoreCartListTemplate } from './StoreCartListTemplate'
import { useStoreCartList } from './useStoreCartList'

export default page(useStoreCartList, StoreCartListTemplate)
