import { page } from '#/components/page'
import { ConsoleOfficialInformationsTemplate } from './ConsoleOfficialInformationsTemplate'
import { useConsoleOfficialInformations } from './useConsoleOfficialInformations'

export default page(useConsoleOfficialInformations, ConsoleOfficialInformationsTemplate)
