import { page } from '#/components/page'
import { ConsoleEventsTemplate } from './ConsoleEventsTemplate'
import { useConsoleEvents } from './useConsoleEvents'

export default page(useConsoleEvents, ConsoleEventsTemplate)
