import { page } from '#/components/page'
import { ConsolePostDetailTemplate } from './ConsolePostDetailTemplate'
import { useConsolePostDetail } from './useConsolePostDetail'

export default page(useConsolePostDetail, ConsolePostDetailTemplate)
