import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { requestTrackingPermission } from '#/shell/device/appTracking'
import { pickByPlatform } from '#/shell/device/platform'
import { initBackendApp } from '#/shell/services/backend'
import { startCrashReporting } from '#/shell/services/crashReporting'
import { configurePurchases } from '#/shell/services/purchases'

export function startUp() {
  startCrashReporting()
  initBackendApp(runtimeConfig.firebase)
  configurePurchases(pickByPlatform({ ...runtimeConfig.revenueCatApiKey, web: '' }))
  requestTrackingPermission()
}
