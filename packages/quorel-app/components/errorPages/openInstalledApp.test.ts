import { afterEach, expect, test, vi } from 'vitest'
import { openStoreUnlessLeft, phoneOfBrowser } from './openInstalledApp'

afterEach(() => vi.useRealTimers())

test('the store opens only when the page stayed in front', () => {
  vi.useFakeTimers()
  const open = vi.fn()
  openStoreUnlessLeft('ios', open)
  vi.advanceTimersByTime(2000)
  expect(open).toHaveBeenCalledWith(expect.stringContaining('apps.apple.com'))

  openStoreUnlessLeft('android', open)
  // The browser slept while the application was open.
  vi.setSystemTime(Date.now() + 60_000)
  vi.advanceTimersByTime(2000)
  expect(open).toHaveBeenCalledTimes(1)
})

const [apps, noApps] = ['jp.example.fans', ''].map((bundleId) => ({
  ios: { bundleId, storeId: '' },
  android: { bundleId },
}))

test.each([
  ['Mozilla/5.0 (Linux; Android 14; Pixel 8)', 'android'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X)', 'ios'],
  ['Mozilla/5.0 (Windows NT 10.0; Win64; x64)', undefined],
])('%s opens the application of %s, if there is one', (userAgent, phone) => {
  expect(phoneOfBrowser(userAgent, apps)).toBe(phone)
  expect(phoneOfBrowser(userAgent, noApps)).toBeUndefined()
})
