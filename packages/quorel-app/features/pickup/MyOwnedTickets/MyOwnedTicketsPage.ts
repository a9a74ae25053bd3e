import { page } from '#/components/page'
import { MyOwnedTicketsTemplate } from './MyOwnedTicketsTemplate'
import { useMyOwnedTickets } from './useMyOwnedTickets'

export default page(useMyOwnedTickets, MyOwnedTicketsTemplate)
