import { page } from '#/components/page'
import { GachaTicketPurchaseTemplate } from './GachaTicketPurchaseTemplate'
import { useGachaTicketPurchase } from './useGachaTicketPurchase'

export default page(useGachaTicketPurchase, GachaTicketPurchaseTemplate)
