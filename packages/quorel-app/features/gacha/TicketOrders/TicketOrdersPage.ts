import { page } from '#/components/page'
import { TicketOrdersTemplate } from './TicketOrdersTemplate'
import { useTicketOrders } from './useTicketOrders'

export default page(useTicketOrders, TicketOrdersTemplate)
