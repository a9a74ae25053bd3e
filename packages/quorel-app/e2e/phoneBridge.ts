import type { Page } from 'playwright-core'

export interface PhoneScript {
  platform: 'ios' | 'android'
  /** The local services accept 1.0.0 and later. */
  version: string
  permission: string
  /** What the user answers to the phone's question. */
  answer: string
  /** The next registration fails with this text. */
  registrationError?: string
  /** The link that started the application; the phone keeps it until somebody listens. */
  openedLink?: string
}

interface Phone extends PhoneScript {
  calls: string[]
  /** The user agrees to what the phone's store asks. */
  payInStore?: () => void
  listeners: Map<string, { eventName: string; callback: (data: unknown) => void }>
  emit(eventName: string, data: unknown): void
}

declare const phone: Phone

function installBridge(script: PhoneScript) {
  const phone: Phone = {
    ...script,
    calls: [],
    listeners: new Map(),
    emit(name, data) {
      for (const { eventName, callback } of phone.listeners.values()) if (eventName === name) callback(data)
    },
  }
  const nothing = () => {}
  const plugins: Record<string, Record<string, () => unknown>> = {
    App: { exitApp: nothing, getInfo: () => ({ version: phone.version }), removeAllListeners: nothing },
    AppTracking: { requestPermission: nothing },
    Badge: { set: nothing, clear: nothing },
    Browser: { open: nothing },
    DynamicLinks: {},
    LocalNotifications: { checkPermissions: () => ({ display: phone.permission }) },
    PushNotifications: {
      checkPermissions: () => ({ receive: phone.permission }),
      requestPermissions() {
        if (phone.permission === 'prompt') phone.permission = phone.answer
        return { receive: phone.permission }
      },
      register() {
        const error = phone.registrationError
        phone.registrationError = undefined
        phone.emit(
          error ? 'registrationError' : 'registration',
          error ? { error } : { value: 'device-token' },
        )
      },
      removeAllDeliveredNotifications: nothing,
    },
    Purchases: {
      configure: nothing,
      setLogLevel: nothing,
      getProducts: () => ({ products: [{ identifier: 'points' }] }),
      purchaseStoreProduct: () =>
        new Promise<object>((resolve) => {
          phone.payInStore = () => resolve({ productIdentifier: 'points' })
        }),
    },
    StatusBar: { setStyle: nothing },
  }
  let lastId = 0
  const Capacitor = {
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: [
        ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
        { name: 'addListener' },
        { name: 'removeListener' },
      ],
    })),
    async nativePromise(plugin: string, method: string, options?: { url?: string }) {
      phone.calls.push([`${plugin}.${method}`, options?.url].join(' ').trim())
      return plugins[plugin]?.[method]?.()
    },
    nativeCallback(
      _: string,
      method: string,
      options: { eventName: string; callbackId: string },
      callback: () => void,
    ) {
      if (method === 'removeListener') return phone.listeners.delete(options.callbackId)
      phone.listeners.set(String(++lastId), { eventName: options.eventName, callback })
      if (options.eventName === 'deepLinkOpen' && phone.openedLink)
        queueMicrotask(() => phone.emit('deepLinkOpen', { url: phone.openedLink }))
      return String(lastId)
    },
  }
  // With a platform of its own, plugins that aren't scripted fall back to what they do in a browser.
  Object.assign(window, { phone, Capacitor, CapacitorCustomPlatform: { name: script.platform } })
}

/** From its next load on, the page runs as in the phone application. */
export async function addPhoneBridge(page: Page, script: Partial<PhoneScript> = {}) {
  await page.addInitScript(installBridge, {
    platform: 'ios',
    version: '1.0.0',
    permission: 'prompt',
    answer: 'granted',
    ...script,
  } satisfies PhoneScript)
  return {
    calls: () => page.evaluate(() => phone.calls),
    listeners: () => page.evaluate(() => [...phone.listeners.values()].map(({ eventName }) => eventName)),
    change: (changes: Partial<PhoneScript>) =>
      page.evaluate((changes) => void Object.assign(phone, changes), changes),
    payInStore: () => page.evaluate(() => phone.payInStore?.()),
    tap: (data: object) =>
      page.evaluate(
        (data) => phone.emit('pushNotificationActionPerformed', { notification: { data } }),
        data,
      ),
  }
}
