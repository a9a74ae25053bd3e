import { page } from '#/components/page'
import { NotificationDetailTemplate } from './NotificationDetailTemplate'
import { useNotificationDetail } from './useNotificationDetail'

export default page(useNotificationDetail, NotificationDetailTemplate)
