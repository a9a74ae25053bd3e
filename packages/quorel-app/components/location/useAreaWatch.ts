import { useEffect, useEffectEvent, useRef } from 'react'
import { useMessage } from '#/i18n/messages'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { atNextChance } from '#/shell/device/onReconnect'
import type { Area } from './points'
import { useGeolocation } from './useGeolocation'
import { useIsInsideRadius } from './useIsInsideRadius'

const shortestPause = 5_000
const longestPause = 60_000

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

  const callOff = useRef<(() => void) | null>(null)
  useEffect(() => {
    callOff.current = () => {}
    return () => {
      callOff.current?.()
      callOff.current = null
    }
  }, [])
  function ask(pause = shortestPause) {
    callOff.current?.()
    geolocation.requestPermission().catch((error) => {
      // The screen has been left.
      if (!callOff.current) return
      // The user hears of it once, in our words.
      if (pause === shortestPause) showError(new NoAnswerError('There is no position', { cause: error }))
      callOff.current = atNextChance(pause, () => ask(Math.min(pause * 2, longestPause)))
    })
  }
  return { permission, currentLocation, ask: () => ask() }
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
