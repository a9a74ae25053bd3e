import { page } from '#/components/page'
import { DeactivationConfirmTemplate } from './DeactivationConfirmTemplate'
import { useDeactivateUser } from './useDeactivateUser'

export default page(useDeactivateUser, DeactivationConfirmTemplate)
