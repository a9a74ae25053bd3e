import { useEffect, useEffectEvent } from 'react'
import { messageRef } from '#/i18n/messages'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

/** Leaves a page that has nothing to offer, unless the user is on the way elsewhere already. */
export function useLeaveWhen(isDue: boolean, leave: () => void) {
  const { router } = useRouteNavigation()
  const onDue = useEffectEvent(() => {
    if (!router.isHere()) return
    messageRef.current?.keep()
    leave()
  })
  useEffect(() => {
    if (isDue) onDue()
  }, [isDue])
}
