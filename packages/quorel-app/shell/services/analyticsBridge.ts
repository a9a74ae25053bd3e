import { registerPlugin } from '@capacitor/core'
import type { RuntimeConfig } from '#/shell/config/runtimeConfig'
import { currentPlatform } from '#/shell/device/platform'
import { toBackendOptions } from './backendOptions'

type AnalyticsEvent = { name: string; params?: Record<string, unknown> }

export interface AnalyticsBridge {
  initialize(options: ReturnType<typeof toBackendOptions>): Promise<void>
  setUserId(options: { userId: string }): Promise<void>
  setUserProperty(options: { name: string; value: string }): Promise<void>
  logEvent(event: AnalyticsEvent): Promise<void>
}

const bridge = registerPlugin<AnalyticsBridge>('Analytics', {
  web: () => import('./webAnalytics').then(({ webAnalytics }) => webAnalytics),
})

// On a phone the application around us has configured the service.
export async function initAnalyticsPlugin(settings: RuntimeConfig['firebase']) {
  if (currentPlatform() === 'web') await bridge.initialize(toBackendOptions(settings))
}

export async function setAnalyticsUserId(userId: string) {
  if (userId) await bridge.setUserId({ userId })
}

export const setAnalyticsUserProperty = (property: { name: string; value: string }) =>
  bridge.setUserProperty(property)

export const logAnalyticsEvent = (event: AnalyticsEvent) => bridge.logEvent(event)
