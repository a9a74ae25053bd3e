import { page } from '#/components/page'
import { TicketShareSelectTemplate } from './TicketShareSelectTemplate'
import { useTicketShareSelect } from './useTicketShareSelect'

export default page(useTicketShareSelect, TicketShareSelectTemplate)
