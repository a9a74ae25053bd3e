import { registerPlugin } from '@capacitor/core'
import { currentPlatform } from './platform'

interface AppTracking {
  requestPermission(): Promise<void>
}

const appTracking = registerPlugin<AppTracking>('AppTracking')

export async function requestTrackingPermission() {
  if (currentPlatform() === 'ios') await appTracking.requestPermission()
}
