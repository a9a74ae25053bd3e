import { page } from '#/components/page'
import { ConsoleUserDetailTemplate } from './ConsoleUserDetailTemplate'
import { useConsoleUserDetail } from './useConsoleUserDetail'

export default page(useConsoleUserDetail, ConsoleUserDetailTemplate)
