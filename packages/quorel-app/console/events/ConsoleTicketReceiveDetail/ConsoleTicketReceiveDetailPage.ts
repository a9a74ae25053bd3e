import { page } from '#/components/page'
import { ConsoleTicketReceiveDetailTemplate } from './ConsoleTicketReceiveDetailTemplate'
import { useConsoleTicketReceiveDetail } from './useConsoleTicketReceiveDetail'

export default page(useConsoleTicketReceiveDetail, ConsoleTicketReceiveDetailTemplate)
