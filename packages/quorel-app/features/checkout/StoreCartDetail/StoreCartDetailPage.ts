import { page } from '#/components/page'
import { StoreCartDetailTemplate } from './StoreCartDetailTemplate'
import { useStoreCartDetail } from './useStoreCartDetail'

export default page(useStoreCartDetail, StoreCartDetailTemplate)
