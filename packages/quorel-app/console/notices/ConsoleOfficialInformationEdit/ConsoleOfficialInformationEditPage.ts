import { page } from '#/components/page'
import { ConsoleOfficialInformationEditTemplate } from './ConsoleOfficialInformationEditTemplate'
import { useConsoleOfficialInformationEdit } from './useConsoleOfficialInformationEdit'

export default page(useConsoleOfficialInformationEdit, ConsoleOfficialInformationEditTemplate)
