import { page } from '#/components/page'
import { ConsoleCollectionsTemplate } from './ConsoleCollectionsTemplate'
import { useConsoleCollections } from './useConsoleCollections'

export default page(useConsoleCollections, ConsoleCollectionsTemplate)
