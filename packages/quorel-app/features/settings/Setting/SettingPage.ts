import { page } from '#/components/page'
import { SettingTemplate } from './SettingTemplate'
import { useSettings } from './useSettings'

export default page(useSettings, SettingTemplate)
