import { page } from '#/components/page'
import { ConsoleItemInformationLimitUserTemplate } from './ConsoleItemInformationLimitUserTemplate'
import { useConsoleItemInformationLimitUser } from './useConsoleItemInformationLimitUser'

export default page(useConsoleItemInformationLimitUser, ConsoleItemInformationLimitUserTemplate)
