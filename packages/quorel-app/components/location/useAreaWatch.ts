import { useEffect, useEffectEvent } from 'react'
import { useMessage } from '#/i18n/messages'
import type { Area } from './points'
import { useGeolocation } from './useGeolocation'
import { useIsInsideRadius } from './useIsInsideRadius'

export type AreaWatch = ReturnType<typeof useAreaWatch>

/** Follows the device's position from the moment that `ask` is granted until the screen is left. */
export function usePositionWatch() {
  const { showError } = useMessage()
  const geolocation = useGeolocation()
  const { permission, currentLocation } = geolocation
  const run = useEffectEvent((step: 'watch' | 'unwatch') => void geolocation[step]().catch(showError))
  useEffect(() => {
    if (!permission) return
    run('watch')
    return () => run('unwatch')
  }, [permission])
  return { permission, currentLocation, ask: () => void geolocation.requestPermission().catch(showError) }
}

/** Asks for the device's position whenever there is another area. */
export function useAreaWatch(area: Area | null | undefined) {
  const { permission, currentLocation, ask } = usePositionWatch()
  const onPlace = useEffectEvent(ask)
  const place = area && `${area.latitude} ${area.longitude} ${area.radius}`
  useEffect(() => {
    if (place) onPlace()
  }, [place])

  const { isInside } = useIsInsideRadius({ locations: [area, currentLocation], radius: area?.radius })
  return { permission, currentLocation, isInside }
}
