import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'

type Phone = 'ios' | 'android'

/** The phone in whose browser the page is shown, where the release has an application for it. */
export function phoneOfBrowser(
  userAgent = navigator.userAgent,
  { ios, android } = runtimeConfig.appInfo,
): Phone | undefined {
  if (isNativeApp()) return undefined
  if (/Android/i.test(userAgent)) return android.bundleId ? 'android' : undefined
  return /iPhone|iPad|iPod/i.test(userAgent) && ios.bundleId ? 'ios' : undefined
}

/** The current page's address under the installed application's own scheme. */
export function appAddress(phone: Phone | undefined) {
  return phone
    ? `${runtimeConfig.appInfo[phone].bundleId}://${location.href.replace(/^https?:\/\//i, '')}`
    : ''
}

const storeAddress = {
  ios: () => `https://apps.apple.com/app/id${runtimeConfig.appInfo.ios.storeId}`,
  android: () => `https://play.google.com/store/apps/details?id=${runtimeConfig.appInfo.android.bundleId}`,
}

/** Where the page still stands in front after two seconds, the application isn't installed. */
export function openStoreUnlessLeft(phone: Phone, open = (address: string) => location.assign(address)) {
  const tapped = Date.now()
  setTimeout(() => {
    if (Date.now() - tapped < 2100) open(storeAddress[phone]())
  }, 2000)
}
