import type { Result } from '#/shell/data/result'
import type { PushData, PushService } from '#/shell/device/pushService'

/** Asks for the permission and gives the device's token; null without the permission. */
export async function registerPushNotifications(
  push: PushService,
  onTap: (data: PushData) => void,
): Promise<Result<string | null>> {
  if ((await push.request())?.receive !== 'granted') return { ok: true, value: null }
  await push.onTap(onTap)
  return push.register()
}

interface Registration {
  isAndroid: boolean
  hasUser: boolean
  onTap: (data: PushData) => void
  track: (event: 'click_allowPush' | 'click_disallowPush') => void
  identify: (state: 'on' | 'off') => void
  sendToken: (token: string) => void
  report: (error: unknown) => void
}

/** Registers the device, and tells the service and analytics what came of it. */
export async function runRegistration(push: PushService, registration: Registration) {
  const { isAndroid, hasUser, onTap, track, identify, sendToken, report } = registration
  const before = (await push.permission())?.receive
  if (isAndroid && before === 'denied' && hasUser) return identify('off')

  const result = await registerPushNotifications(push, onTap)
  if (!hasUser) return
  if (!result.ok) return report(result.error)
  const token = result.value
  if (before === 'prompt') track(token ? 'click_allowPush' : 'click_disallowPush')
  if (token) {
    identify('on')
    sendToken(token)
  } else if (before === 'denied') identify('off')
}

/** Runs never overlap. Of those that come while one is under way the last follows it, as its user may be another. */
export function oneAtATime() {
  let isRunning = false
  let waiting: (() => Promise<void>) | undefined
  return async function start(run: () => Promise<void>) {
    if (isRunning) {
      waiting = run
      return
    }
    isRunning = true
    try {
      await run()
    } finally {
      const next = waiting
      isRunning = false
      waiting = undefined
      if (next) void start(next)
    }
  }
}
