import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { NotificationDetailDocument } from './NotificationDetail.generated'

export const useNotificationDetail = createPageHook(() => {
  const { notificationId = '' } = useRouteNavigation().router.query
  const query = useQuery(NotificationDetailDocument, { variables: { notificationId } })
  return { state: { notification: useLoaded(query, (data) => data.organization?.notification) }, actions: {} }
})
