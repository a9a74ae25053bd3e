import { page } from '#/components/page'
import { FirstComeFirstServedCompleteTemplate } from './FirstComeFirstServedCompleteTemplate'
import { useFirstComeFirstServedComplete } from './useFirstComeFirstServedComplete'

export default page(useFirstComeFirstServedComplete, FirstComeFirstServedCompleteTemplate)
