import { page } from '#/components/page'
import { ConsoleMembershipEditTemplate } from './ConsoleMembershipEditTemplate'
import { useConsoleMembershipEdit } from './useConsoleMembershipEdit'

export default page(useConsoleMembershipEdit, ConsoleMembershipEditTemplate)
