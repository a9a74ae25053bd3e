import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { requestTrackingPermission } from '#/shell/device/appTracking'
import { pickByPlatform } from '#/shell/device/platform'
import { startCrashReporting } from '#/shell/services/crashReporting'
import { configurePurchases } from '#/shell/services/purchases'

export function startUp() {
  startCrashReporting()
  configurePurchases(pickByPlatform({ ...runtimeConfig.revenueCatApiKey, web: '' }))
  requestTrackingPermission()
}
