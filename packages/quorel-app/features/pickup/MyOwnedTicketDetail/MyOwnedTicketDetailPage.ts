import { page } from '#/components/page'
import { MyOwnedTicketDetailTemplate } from './MyOwnedTicketDetailTemplate'
import { useMyOwnedTicketDetail } from './useMyOwnedTicketDetail'

export default page(useMyOwnedTicketDetail, MyOwnedTicketDetailTemplate)
