import { page } from '#/components/page'
import { PrivacySettingsTemplate } from './PrivacySettingsTemplate'
import { usePrivacySettings } from './usePrivacySettings'

export default page(usePrivacySettings, PrivacySettingsTemplate)
