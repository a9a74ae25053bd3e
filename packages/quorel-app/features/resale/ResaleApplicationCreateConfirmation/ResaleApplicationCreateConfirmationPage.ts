import { page } from '#/components/page'
import { ResaleApplicationCreateConfirmationTemplate } from './ResaleApplicationCreateConfirmationTemplate'
import { useResaleApplicationCreateConfirmation } from './useResaleApplicationCreateConfirmation'

export default page(useResaleApplicationCreateConfirmation, ResaleApplicationCreateConfirmationTemplate)
