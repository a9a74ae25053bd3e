import { page } from '#/components/page'
import { ConsoleMembershipCreateTemplate } from './ConsoleMembershipCreateTemplate'
import { useConsoleMembershipCreate } from './useConsoleMembershipCreate'

export default page(useConsoleMembershipCreate, ConsoleMembershipCreateTemplate)
