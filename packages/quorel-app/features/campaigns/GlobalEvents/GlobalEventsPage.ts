import { page } from '#/components/page'
import { GlobalEventsTemplate } from './GlobalEventsTemplate'
import { useGlobalEvents } from './useGlobalEvents'

export default page(useGlobalEvents, GlobalEventsTemplate)
