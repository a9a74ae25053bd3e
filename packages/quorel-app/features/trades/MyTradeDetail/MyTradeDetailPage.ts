import { page } from '#/components/page'
import { MyTradeDetailTemplate } from './MyTradeDetailTemplate'
import { useMyTradeDetail } from './useMyTradeDetail'

export default page(useMyTradeDetail, MyTradeDetailTemplate)
