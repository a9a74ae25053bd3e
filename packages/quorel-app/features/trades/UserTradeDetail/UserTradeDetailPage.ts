import { page } from '#/components/page'
import { UserTradeDetailTemplate } from './UserTradeDetailTemplate'
import { useUserTradeDetail } from './useUserTradeDetail'

export default page(useUserTradeDetail, UserTradeDetailTemplate)
