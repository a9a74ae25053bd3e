import { page } from '#/components/page'
import { AutoFollowSettingsTemplate } from './AutoFollowSettingsTemplate'
import { useAutoFollowSettings } from './useAutoFollowSettings'

export default page(useAutoFollowSettings, AutoFollowSettingsTemplate)
