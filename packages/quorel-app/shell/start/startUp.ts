import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { requestTrackingPermission } from '#/shell/device/appTracking'
import { fetchLostPictures } from '#/shell/device/lostPictures'
import { pickByPlatform } from '#/shell/device/platform'
import { replaceRefusedStorage } from '#/shell/device/visitStorage'
import { shieldFromNewLayers } from '#/shell/navigation/tapShield'
import { startCrashReporting } from '#/shell/services/crashReporting'
import { configurePurchases } from '#/shell/services/purchases'

export function startUp() {
  replaceRefusedStorage()
  startCrashReporting()
  fetchLostPictures()
  shieldFromNewLayers()
  configurePurchases(pickByPlatform({ ...runtimeConfig.revenueCatApiKey, web: '' }))
  requestTrackingPermission()
}
