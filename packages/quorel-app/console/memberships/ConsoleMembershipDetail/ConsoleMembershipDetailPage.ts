import { page } from '#/components/page'
import { ConsoleMembershipDetailTemplate } from './ConsoleMembershipDetailTemplate'
import { useConsoleMembershipDetail } from './useConsoleMembershipDetail'

export default page(useConsoleMembershipDetail, ConsoleMembershipDetailTemplate)
