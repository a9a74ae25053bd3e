import { page } from '#/components/page'
import { ResaleManagementTemplate } from './ResaleManagementTemplate'
import { useResaleManagement } from './useResaleManagement'

export default page(useResaleManagement, ResaleManagementTemplate)
