import { page } from '#/components/page'
import { EmailSettingTemplate } from './EmailSettingTemplate'
import { useEmailSetting } from './useEmailSetting'

export default page(useEmailSetting, EmailSettingTemplate)
