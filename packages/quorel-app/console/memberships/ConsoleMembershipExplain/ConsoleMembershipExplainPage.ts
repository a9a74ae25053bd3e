import { page } from '#/components/page'
import { ConsoleMembershipExplainTemplate } from './ConsoleMembershipExplainTemplate'
import { useConsoleMembershipExplain } from './useConsoleMembershipExplain'

export default page(useConsoleMembershipExplain, ConsoleMembershipExplainTemplate)
