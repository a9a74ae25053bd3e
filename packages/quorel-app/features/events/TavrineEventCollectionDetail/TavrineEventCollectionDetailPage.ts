import { page } from '#/components/page'
import { EventCollectionDetailTemplate } from './EventCollectionDetailTemplate'
import { useEventCollectionDetail } from './useEventCollectionDetail'

export default page(useEventCollectionDetail, EventCollectionDetailTemplate)
