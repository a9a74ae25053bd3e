import { page } from '#/components/page'
import { EventDetailTemplate } from './EventDetailTemplate'
import { useEventDetail } from './useEventDetail'

export default page(useEventDetail, EventDetailTemplate)
