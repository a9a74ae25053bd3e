import { page } from '#/components/page'
import { ConsoleItemInformationTemplate } from './ConsoleItemInformationTemplate'
import { useConsoleItemInformation } from './useConsoleItemInformation'

export default page(useConsoleItemInformation, ConsoleItemInformationTemplate)
