import { Geolocation, type PositionOptions, type WatchPositionCallback } from '@capacitor/geolocation'
import { useRef, useState } from 'react'
import { requestLocationPermission } from './permission'
import type { Position } from './points'

export const watchCurrentPosition = (options: PositionOptions, onReading: WatchPositionCallback) =>
  Geolocation.watchPosition(options, onReading)

/** Follows the device's position between `watch` and `unwatch`, once the user has allowed it. */
export function useGeolocation() {
  const [permission, setPermission] = useState(false)
  const [currentLocation, setCurrentLocation] = useState<Position | null>(null)
  const running = useRef<Promise<string>>(undefined)

  async function unwatch() {
    const { current: id } = running
    running.current = undefined
    // A screen may be left before its watch has begun.
    if (id) await Geolocation.clearWatch({ id: await id })
  }

  return {
    permission,
    currentLocation,
    requestPermission: async () => setPermission(await requestLocationPermission()),
    async watch(options: PositionOptions = {}) {
      if (!permission) return
      const before = unwatch()
      running.current = watchCurrentPosition(options, (reading) =>
        setCurrentLocation({ latitude: reading?.coords.latitude, longitude: reading?.coords.longitude }),
      )
      await Promise.all([before, running.current])
    },
    unwatch,
  }
}
