import { page } from '#/components/page'
import { MyOwnedTicketsTemplate } from './MyOwnedTicketsTemplate'
import { useMyOwnedTicketsHistory } from './useMyOwnedTickets'

export default page(useMyOwnedTicketsHistory, MyOwnedTicketsTemplate)
