import { page } from '#/components/page'
import { ConsoleMissionCreateTemplate } from './ConsoleMissionCreateTemplate'
import { useConsoleMissionCreate } from './useConsoleMissionCreate'

export default page(useConsoleMissionCreate, ConsoleMissionCreateTemplate)
