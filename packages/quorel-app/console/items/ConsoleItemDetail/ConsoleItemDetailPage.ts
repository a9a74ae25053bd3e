import { page } from '#/components/page'
import { ConsoleItemDetailTemplate } from './ConsoleItemDetailTemplate'
import { useConsoleItemDetail } from './useConsoleItemDetail'

export default page(useConsoleItemDetail, ConsoleItemDetailTemplate)
