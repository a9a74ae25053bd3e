import { page } from '#/components/page'
import { ConsoleMyProfileEditTemplate } from './ConsoleMyProfileEditTemplate'
import { useConsoleMyProfileEdit } from './useConsoleMyProfileEdit'

export default page(useConsoleMyProfileEdit, ConsoleMyProfileEditTemplate)
