import { runtimeConfig } from '#/shell/config/runtimeConfig.ts'
import { requestTrackingPermission } from '#/shell/device/appTracking.ts'
import { pickByPlatform } from '#/shell/device/platform.ts'
import { initBackendApp } from '#/shell/services/backend.ts'
import { startCrashReporting } from '#/shell/services/crashReporting.ts'
import { configurePurchases } from '#/shell/services/purchases.ts'

export function startUp() {
  startCrashReporting()
  initBackendApp(runtimeConfig.firebase)
  configurePurchases(pickByPlatform({ ...runtimeConfig.revenueCatApiKey, web: '' }))
  requestTrackingPermission()
}
