import { page } from '#/components/page'
import { NotificationSettingsTemplate } from './NotificationSettingsTemplate'
import { usePushNotificationSettings } from './useNotificationSettings'

export default page(usePushNotificationSettings, NotificationSettingsTemplate)
