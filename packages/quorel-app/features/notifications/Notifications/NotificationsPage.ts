import { page } from '#/components/page'
import { NotificationsTemplate } from './NotificationsTemplate'
import { useNotifications } from './useNotifications'

export default page(useNotifications, NotificationsTemplate)
