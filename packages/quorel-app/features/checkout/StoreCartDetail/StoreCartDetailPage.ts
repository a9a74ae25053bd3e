import { page, perRecord } from '#/components/page'
import { StoreCartDetailTemplate } from './StoreCartDetailTemplate'
import { useStoreCartDetail } from './useStoreCartDetail'

export default perRecord(page(useStoreCartDetail, StoreCartDetailTemplate))
