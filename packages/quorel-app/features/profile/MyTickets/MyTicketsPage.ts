import { page } from '#/components/page'
import { MyTicketsTemplate } from './MyTicketsTemplate'
import { useMyTickets } from './useMyTickets'

export default page(useMyTickets, MyTicketsTemplate)
