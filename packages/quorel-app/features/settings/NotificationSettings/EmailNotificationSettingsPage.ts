import { page } from '#/components/page'
import { NotificationSettingsTemplate } from './NotificationSettingsTemplate'
import { useEmailNotificationSettings } from './useNotificationSettings'

export default page(useEmailNotificationSettings, NotificationSettingsTemplate)
