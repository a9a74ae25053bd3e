import { registerPlugin } from '@capacitor/core'
import { useEffect, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import type { Platform } from '#/shell/device/platform'

type DeviceInfo = { platform: Platform; operatingSystem: string; webViewVersion: string }

interface DevicePlugin {
  getInfo(): Promise<DeviceInfo>
}

const systems: [RegExp, string][] = [
  [/android/i, 'android'],
  [/iphone|ipad|ipod/i, 'ios'],
  [/win/i, 'windows'],
  [/mac/i, 'mac'],
]

const device = registerPlugin<DevicePlugin>('Device', {
  web: {
    async getInfo(): Promise<DeviceInfo> {
      const { userAgent } = navigator
      return {
        platform: 'web',
        operatingSystem: systems.find(([pattern]) => pattern.test(userAgent))?.[1] ?? 'unknown',
        webViewVersion: /(?:Chrome|CriOS|Firefox|FxiOS|Version)\/([\d.]+)/.exec(userAgent)?.[1] ?? '',
      }
    },
  },
})

/** What the phone tells about itself, read once. */
export function useDeviceInfo() {
  const { showError } = useMessage()
  const [deviceInfo, setDeviceInfo] = useState<DeviceInfo | null>(null)
  const [loading, setLoading] = useState(false)

  useEffect(() => {
    setLoading(true)
    device
      .getInfo()
      .then(setDeviceInfo, showError)
      .finally(() => setLoading(false))
  }, [showError])

  return { loading, deviceInfo }
}

/** Where the web view refuses the window of the X sign-in. */
export const blocksTwitterWindow = (device: DeviceInfo | null) =>
  device?.operatingSystem === 'ios' && Number.parseFloat(device.webViewVersion) >= 16.1

const browsers: [RegExp, string][] = [
  [/chrome|chromium|crios/i, 'Chrome'],
  [/firefox|fxios/i, 'Firefox'],
  [/safari/i, 'Safari'],
  [/opr\//i, 'Opera'],
  [/edg/i, 'Edge'],
]

/** The browser as the texts call it; many name themselves after Chrome too. */
export const getBrowserName = (userAgent = navigator.userAgent) =>
  browsers.find(([pattern]) => pattern.test(userAgent))?.[1]
