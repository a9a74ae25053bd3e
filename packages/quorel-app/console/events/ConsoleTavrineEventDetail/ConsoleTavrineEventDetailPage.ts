import { page } from '#/components/page'
import { ConsoleEventDetailTemplate } from './ConsoleEventDetailTemplate'
import { useConsoleEventDetail } from './useConsoleEventDetail'

export default page(useConsoleEventDetail, ConsoleEventDetailTemplate)
