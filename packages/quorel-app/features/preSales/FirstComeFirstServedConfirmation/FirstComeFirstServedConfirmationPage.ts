import { page } from '#/components/page'
import { FirstComeFirstServedConfirmationTemplate } from './FirstComeFirstServedConfirmationTemplate'
import { useFirstComeFirstServedConfirmation } from './useFirstComeFirstServedConfirmation'

export default page(useFirstComeFirstServedConfirmation, FirstComeFirstServedConfirmationTemplate)
