import { page } from '#/components/page'
import { FirstComeFirstServedDetailTemplate } from './FirstComeFirstServedDetailTemplate'
import { useFirstComeFirstServedDetail } from './useFirstComeFirstServedDetail'

export default page(useFirstComeFirstServedDetail, FirstComeFirstServedDetailTemplate)
