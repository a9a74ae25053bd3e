import { page } from '#/components/page'
import { MembershipManagementTemplate } from './MembershipManagementTemplate'
import { useMembershipManagement } from './useMembershipManagement'

export default page(useMembershipManagement, MembershipManagementTemplate)
