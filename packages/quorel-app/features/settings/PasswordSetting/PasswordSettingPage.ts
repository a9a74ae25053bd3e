import { PasswordSettingTemplate } from '#/components/credentials/PasswordSettingTemplate'
import { page } from '#/components/page'
import { usePasswordSetting } from './usePasswordSetting'

export default page(usePasswordSetting, PasswordSettingTemplate)
