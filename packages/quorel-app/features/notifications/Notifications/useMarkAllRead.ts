import { useApolloClient } from '@apollo/client/react'
import { useEffect, useRef, useState } from 'react'
import { now } from '#/shell/data/clock'
import { setAppBadgeCount } from '#/shell/device/appBadge'
import { UpdateLastNotificationReadAtDocument } from './Notifications.generated'

/** Marks all notifications read, once a visit. `shownUserId` is there once the list's answer is. */
export function useMarkAllRead(shownUserId: string | undefined) {
  const client = useApolloClient()
  const isSent = useRef(false)
  const [isMarked, setMarked] = useState(false)

  useEffect(() => {
    if (isSent.current) return
    isSent.current = true
    client
      .mutate({
        mutation: UpdateLastNotificationReadAtDocument,
        variables: { readAt: new Date(now()).toISOString() },
      })
      .then(
        ({ data }) => {
          setMarked(true)
          return setAppBadgeCount(data?.updateLastNotificationReadAt)
        },
        // The dot stays, and the next visit tries again.
        () => {},
      )
  }, [client])

  // The list is asked at the same time: if its answer is the later one, it brings the old count back.
  useEffect(() => {
    if (!isMarked || !shownUserId) return
    const id = client.cache.identify({ __typename: 'User', id: shownUserId })
    client.cache.modify({ id, fields: { unreadNotificationCount: () => 0 } })
  }, [client, isMarked, shownUserId])
}
