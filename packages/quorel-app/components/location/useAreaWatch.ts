import { useEffect, useEffectEvent } from 'react'
import { useMessage } from '#/i18n/messages'
import type { Area } from './points'
import { useGeolocation } from './useGeolocation'
import { useIsInsideRadius } from './useIsInsideRadius'

export type AreaWatch = ReturnType<typeof useAreaWatch>

/** Asks for the device's position whenever there is another area, and follows it until the screen is left. */
export function useAreaWatch(area: Area | null | undefined) {
  const { showError } = useMessage()
  const geolocation = useGeolocation()
  const { permission, currentLocation } = geolocation
  const run = useEffectEvent(
    (step: 'requestPermission' | 'watch' | 'unwatch') => void geolocation[step]().catch(showError),
  )

  const place = area && `${area.latitude} ${area.longitude} ${area.radius}`
  useEffect(() => {
    if (place) run('requestPermission')
  }, [place])
  useEffect(() => {
    if (!permission) return
    run('watch')
    return () => run('unwatch')
  }, [permission])

  const { isInside } = useIsInsideRadius({ locations: [area, currentLocation], radius: area?.radius })
  return { permission, currentLocation, isInside }
}
