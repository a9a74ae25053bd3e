import { Divider } from 'quorel-ui'
import { Fragment } from 'react'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { Paging } from '#/components/lists/useNextPage'
import { NotificationRow, type NotificationRowProps, NotificationRowSkeleton } from './NotificationRow'

interface NotificationListProps extends Paging, Pick<NotificationRowProps, 'artist'> {
  notifications: readonly NotificationRowProps['notification'][]
  emptyMessage: string
}

/** A page of notifications or official notices. It brings its own side margins. */
export const NotificationList = ({ notifications, artist, ...list }: NotificationListProps) => (
  <InfiniteList
    nodes={notifications.map((notification, index) => (
      <Fragment key={notification.id}>
        <NotificationRow notification={notification} artist={artist} />
        {index < notifications.length - 1 && <Divider sx={{ mx: 5 }} />}
      </Fragment>
    ))}
    componentProps={{ spacing: 0, role: 'list' }}
    itemComponentProps={{ role: 'listitem' }}
    loadingComponent={
      <Repeated times={5} spacing={0}>
        <NotificationRowSkeleton />
      </Repeated>
    }
    {...list}
  />
)
