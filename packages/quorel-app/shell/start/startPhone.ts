import { StatusBar, Style } from '@capacitor/status-bar'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { requestTrackingPermission } from '#/shell/device/appTracking'
import { currentPlatform, pickByPlatform } from '#/shell/device/platform'
import { configurePurchases } from '#/shell/services/purchases'

const { revenueCatApiKey, theme } = runtimeConfig

/** What a start does on a phone alone. No browser loads it. */
export const startPhone = () =>
  Promise.all([
    configurePurchases(pickByPlatform({ ...revenueCatApiKey, web: '' })),
    requestTrackingPermission(),
    currentPlatform() === 'ios' &&
      StatusBar.setStyle({ style: theme.dark ? Style.Dark : Style.Light }).catch(() => undefined),
  ])
