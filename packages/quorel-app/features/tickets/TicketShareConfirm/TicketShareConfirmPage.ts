import { page } from '#/components/page'
import { TicketShareConfirmTemplate } from './TicketShareConfirmTemplate'
import { useTicketShareConfirm } from './useTicketShareConfirm'

export default page(useTicketShareConfirm, TicketShareConfirmTemplate)
