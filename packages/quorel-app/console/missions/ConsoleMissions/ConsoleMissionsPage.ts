import { page } from '#/components/page'
import { ConsoleMissionsTemplate } from './ConsoleMissionsTemplate'
import { useConsoleMissions } from './useConsoleMissions'

export default page(useConsoleMissions, ConsoleMissionsTemplate)
