import { page } from '#/components/page'
import { ConsoleAccountSettingTemplate } from './ConsoleAccountSettingTemplate'
import { useConsoleAccountSetting } from './useConsoleAccountSetting'

export default page(useConsoleAccountSetting, ConsoleAccountSettingTemplate)
