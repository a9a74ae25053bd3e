import { page } from '#/components/page'
import { MyOwnedTicketsEventSelectionTemplate } from './MyOwnedTicketsEventSelectionTemplate'
import { useMyOwnedTicketsEventSelection } from './useMyOwnedTicketsEventSelection'

export default page(useMyOwnedTicketsEventSelection, MyOwnedTicketsEventSelectionTemplate)
