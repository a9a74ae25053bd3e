import { Capacitor, type PermissionState, type PluginListenerHandle } from '@capacitor/core'
import { LocalNotifications } from '@capacitor/local-notifications'
import { PushNotifications } from '@capacitor/push-notifications'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { callbackToResult, type Result } from '#/shell/data/result'
import { reportError } from '#/shell/services/crashReporting'
import { currentPlatform, isNativeApp } from './platform'

type PushPermission = { receive: PermissionState }

/** What a notification carries, as its sender wrote it. */
export type PushData = { type?: unknown; link?: unknown; id?: unknown }

/** The phone's push notifications. Nothing rejects: a permission that can't be had is no permission. */
export interface PushService {
  permission(): Promise<PushPermission | null>
  /** The first time, the phone shows its own question. */
  request(): Promise<PushPermission | null>
  /** Waits for the device's token, however long that takes. */
  register(): Promise<Result<string>>
  /** Takes the place of the handler before, so that a tap is told once. */
  onTap(handler: (data: PushData) => void): Promise<void>
}

export async function checkPushPermission(): Promise<PushPermission | null> {
  if (!isNativeApp()) return null
  try {
    if (currentPlatform() === 'ios') return await PushNotifications.checkPermissions()
    // Only this one knows that Android's settings hide our notifications.
    return { receive: (await LocalNotifications.checkPermissions()).display }
  } catch (error) {
    return reportError(error, 'checkPermission')
  }
}

function toRegistrationError(text: string) {
  const error = new Error(text)
  if (currentPlatform() !== 'android' && runtimeConfig.environment !== 'production')
    reportError(error, 'pushNotificationRegistrationError')
  return error
}

let tapListener: PluginListenerHandle | undefined

export const pushService: PushService = {
  permission: checkPushPermission,

  async request() {
    if (!Capacitor.isPluginAvailable('PushNotifications')) return null
    return PushNotifications.requestPermissions().catch((error) => reportError(error, 'requestPermissions'))
  },

  async register() {
    let listeners: Promise<PluginListenerHandle>[] = []
    const result = await callbackToResult<string>((succeed, fail) => {
      listeners = [
        PushNotifications.addListener('registration', ({ value }) => succeed(value)),
        PushNotifications.addListener('registrationError', ({ error }) => fail(toRegistrationError(error))),
      ]
      Promise.all(listeners)
        .then(() => PushNotifications.register())
        .catch(fail)
    })
    await Promise.allSettled(listeners.map(async (listener) => (await listener).remove()))
    return result
  },

  async onTap(handler) {
    try {
      await tapListener?.remove()
      tapListener = await PushNotifications.addListener(
        'pushNotificationActionPerformed',
        ({ notification }) => handler(notification.data ?? {}),
      )
    } catch (error) {
      reportError(error, 'pushNotificationActionPerformed')
    }
  },
}
