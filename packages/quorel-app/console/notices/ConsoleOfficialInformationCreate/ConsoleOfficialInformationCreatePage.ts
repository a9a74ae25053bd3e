import { page } from '#/components/page'
import { ConsoleOfficialInformationCreateTemplate } from './ConsoleOfficialInformationCreateTemplate'
import { useConsoleOfficialInformationCreate } from './useConsoleOfficialInformationCreate'

export default page(useConsoleOfficialInformationCreate, ConsoleOfficialInformationCreateTemplate)
