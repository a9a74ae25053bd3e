import { Geolocation } from '@capacitor/geolocation'
import { isNativeApp } from '#/shell/device/platform'
import { needUnit } from '#/shell/navigation/chunkRecovery'

const refused = 1

/** In a browser this shows its question to a user who hasn't answered it yet. */
export async function checkLocationPermission() {
  if (isNativeApp()) return (await Geolocation.checkPermissions()).location === 'granted'
  try {
    await needUnit(() => Geolocation.getCurrentPosition())
    return true
  } catch (error) {
    if ((error as GeolocationPositionError).code === refused) return false
    throw error
  }
}

export async function requestLocationPermission() {
  if (await checkLocationPermission()) return true
  return isNativeApp() && (await Geolocation.requestPermissions()).location === 'granted'
}
