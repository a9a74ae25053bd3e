import { useEffect, useEffectEvent } from 'react'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'

/** Reports that a page of the route's sale has been reached. */
export function useArrivalEvent(event: string) {
  const { preSaleId } = useRouteNavigation().router.query
  const track = useTrackWithKey()
  const report = useEffectEvent(() => void track(event, { preSaleId }))
  useEffect(() => report(), [])
}
