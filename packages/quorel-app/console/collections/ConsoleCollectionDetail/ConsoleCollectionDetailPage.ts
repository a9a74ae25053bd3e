import { page } from '#/components/page'
import { ConsoleCollectionDetailTemplate } from './ConsoleCollectionDetailTemplate'
import { useConsoleCollectionDetail } from './useConsoleCollectionDetail'

export default page(useConsoleCollectionDetail, ConsoleCollectionDetailTemplate)
