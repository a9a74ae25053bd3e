import { page } from '#/components/page'
import { TicketShareCopyTemplate } from './TicketShareCopyTemplate'
import { useTicketShareCopy } from './useTicketShareCopy'

export default page(useTicketShareCopy, TicketShareCopyTemplate)
