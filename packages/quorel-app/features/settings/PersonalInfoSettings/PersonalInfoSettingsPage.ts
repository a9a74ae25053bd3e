import { page } from '#/components/page'
import { PersonalInfoSettingsTemplate } from './PersonalInfoSettingsTemplate'
import { usePersonalInfoSettings } from './usePersonalInfoSettings'

export default page(usePersonalInfoSettings, PersonalInfoSettingsTemplate)
