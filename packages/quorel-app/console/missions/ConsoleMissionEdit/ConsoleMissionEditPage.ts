import { page } from '#/components/page'
import { ConsoleMissionEditTemplate } from './ConsoleMissionEditTemplate'
import { useConsoleMissionEdit } from './useConsoleMissionEdit'

export default page(useConsoleMissionEdit, ConsoleMissionEditTemplate)
