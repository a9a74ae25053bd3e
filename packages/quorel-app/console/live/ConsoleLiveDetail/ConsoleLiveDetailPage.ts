import { page } from '#/components/page'
import { ConsoleLiveDetailTemplate } from './ConsoleLiveDetailTemplate'
import { useConsoleLiveDetailPage } from './useConsoleLiveDetailPage'

export default page(useConsoleLiveDetailPage, ConsoleLiveDetailTemplate)
