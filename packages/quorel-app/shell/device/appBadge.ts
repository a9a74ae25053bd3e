import { isNativeApp } from './platform'

/** The only writer of the number on the application's icon. With none left, delivered notifications go too. */
export async function setAppBadgeCount(count?: number | null) {
  if (!isNativeApp() || typeof count !== 'number') return
  try {
    const { Badge } = await import('@capawesome/capacitor-badge')
    if (count > 0) return await Badge.set({ count })
    await Badge.clear()
    const { PushNotifications } = await import('@capacitor/push-notifications')
    await PushNotifications.removeAllDeliveredNotifications()
  } catch {
    // Many phones allow no badge.
  }
}
