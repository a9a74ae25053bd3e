import { page } from '#/components/page'
import { EventsTemplate } from './EventsTemplate'
import { useEvents } from './useEvents'

export default page(useEvents, EventsTemplate)
