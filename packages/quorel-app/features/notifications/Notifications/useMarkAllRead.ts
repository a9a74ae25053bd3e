import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { now } from '#/shell/data/clock'
import { setAppBadgeCount } from '#/shell/device/appBadge'
import { useCurrentUser } from '#/shell/session/session'
import { UpdateLastNotificationReadAtDocument } from './Notifications.generated'

/** Marks all notifications read, once a visit. `unread` is their number in the list's answer. */
export function useMarkAllRead(unread: number | null | undefined) {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const isSent = useRef(false)
  const [isMarked, setMarked] = useState(false)

  const removeDot = useEffectEvent(() => {
    const id = client.cache.identify({ __typename: 'User', id: user?.uid })
    client.cache.modify({ id, fields: { unreadNotificationCount: () => 0 } })
  })

  useEffect(() => {
    if (isSent.current) return
    isSent.current = true
    client
      .mutate({
        mutation: UpdateLastNotificationReadAtDocument,
        variables: { readAt: new Date(now()).toISOString() },
        // Stored, it would count as a step of the user's, and the list be asked for once more.
        fetchPolicy: 'no-cache',
      })
      .then(
        ({ data }) => {
          removeDot()
          setMarked(true)
          return setAppBadgeCount(data?.updateLastNotificationReadAt)
        },
        // The dot stays, and the next visit tries again.
        () => {},
      )
  }, [client])

  // The list is asked at the same time: if its answer is the later one, it brings the old count back.
  useLayoutEffect(() => {
    if (isMarked && unread) removeDot()
  }, [isMarked, unread])
}
