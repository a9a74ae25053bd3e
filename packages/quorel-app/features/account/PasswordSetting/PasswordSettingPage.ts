import { page } from '#/components/page'
import { PasswordSettingTemplate } from './PasswordSettingTemplate'
import { usePasswordSetting } from './usePasswordSetting'

export default page(usePasswordSetting, PasswordSettingTemplate)
