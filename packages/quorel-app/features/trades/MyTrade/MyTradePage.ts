import { page } from '#/components/page'
import { MyTradeTemplate } from './MyTradeTemplate'
import { useMyTrade } from './useMyTrade'

export default page(useMyTrade, MyTradeTemplate)
