import { page } from '#/components/page'
import { ResaleCreateConfirmationTemplate } from './ResaleCreateConfirmationTemplate'
import { useResaleCreateConfirmation } from './useResaleCreateConfirmation'

export default page(useResaleCreateConfirmation, ResaleCreateConfirmationTemplate)
