import { page } from '#/components/page'
import { AccountSettingsTemplate } from './AccountSettingsTemplate'
import { useAccountSetting } from './useAccountSetting'

export default page(useAccountSetting, AccountSettingsTemplate)
