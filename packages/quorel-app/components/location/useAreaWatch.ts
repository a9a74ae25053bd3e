import { useEffect, useEffectEvent, useRef } from 'react'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { atNextChance, growingPause } from '#/shell/device/onReconnect'
import type { Area } from './points'
import { useGeolocation } from './useGeolocation'
import { useIsInsideRadius } from './useIsInsideRadius'

export type AreaWatch = ReturnType<typeof useAreaWatch>

/** Follows the device's position from the moment that `ask` is granted until the screen is left. */
export function usePositionWatch() {
  const { t } = useTranslator('gps')
  const { showError, withdraw } = useOwnMessages()
  const tell = (error: unknown) => showError(error instanceof NothingToTell ? error : t('noPosition'))
  const geolocation = useGeolocation()
  const { permission, currentLocation } = geolocation
  const run = useEffectEvent((step: 'watch' | 'unwatch') => void geolocation[step]().catch(tell))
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
  function ask(nextPause?: () => number) {
    callOff.current?.()
    geolocation.requestPermission().then(withdraw, (error) => {
      // The screen has been left.
      if (!callOff.current) return
      // The user hears of it once.
      if (!nextPause) tell(error)
      const pauses = nextPause ?? growingPause()
      callOff.current = atNextChance(pauses(), () => ask(pauses))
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
