import { page } from '#/components/page'
import { LanguageSettingTemplate } from './LanguageSettingTemplate'
import { useLanguageSetting } from './useLanguageSetting'

export default page(useLanguageSetting, LanguageSettingTemplate)
