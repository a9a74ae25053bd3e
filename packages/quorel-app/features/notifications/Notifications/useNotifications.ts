import { NotificationBoxFragmentDoc } from '#/api/fragments/organization.generated'
import { setCurrentArtist, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { FetchNewNotificationsDocument, NotificationsDocument } from './Notifications.generated'
import { useMarkAllRead } from './useMarkAllRead'

const isStandalone = runtimeConfig.applicationType === 'standalone'
const artistId = runtimeConfig.artistId || undefined

export const useNotifications = createPageHook(() => {
  const { data, items, paging } = usePagedList({
    query: NotificationsDocument,
    variables: { artistId, isStandalone },
    list: (data) => data.organization?.notifications,
    nextPage: (cursor) => ({ notificationsPageInput: { cursor } }),
    refresh: {
      query: FetchNewNotificationsDocument,
      variables: { artistId, pageInput: { limit: 30 } },
      identify: { __typename: 'Organization', id: (data) => data.organization?.id },
      fields: [
        {
          fieldName: 'notifications',
          responsePath: 'organization.notifications',
          fragment: NotificationBoxFragmentDoc,
          fragmentName: 'NotificationBox',
        },
      ],
      onCompleted: setCurrentArtist,
    },
  })
  const { viewer } = useArtistTab(data)
  useMarkAllRead(data?.user?.unreadNotificationCount)
  return { state: { isStandalone, viewer, notifications: items, paging }, actions: {} }
})
