import { page } from '#/components/page'
import { ManagementTemplate } from './ManagementTemplate'
import { useManagement } from './useManagement'

export default page(useManagement, ManagementTemplate)
