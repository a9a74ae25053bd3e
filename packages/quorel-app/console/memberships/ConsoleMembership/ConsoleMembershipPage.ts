import { page } from '#/components/page'
import { ConsoleMembershipTemplate } from './ConsoleMembershipTemplate'
import { useConsoleMembership } from './useConsoleMembership'

export default page(useConsoleMembership, ConsoleMembershipTemplate)
