import { page } from '#/components/page'
import { ConsoleDataTemplate } from './ConsoleDataTemplate'
import { useConsoleData } from './useConsoleData'

export default page(useConsoleData, ConsoleDataTemplate)
