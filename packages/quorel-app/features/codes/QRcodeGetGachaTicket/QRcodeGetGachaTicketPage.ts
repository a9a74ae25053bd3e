import { page } from '#/components/page'
import { QRcodeGetGachaTicketTemplate } from './QRcodeGetGachaTicketTemplate'
import { useQRcodeGetGachaTicket } from './useQRcodeGetGachaTicket'

export default page(useQRcodeGetGachaTicket, QRcodeGetGachaTicketTemplate)
