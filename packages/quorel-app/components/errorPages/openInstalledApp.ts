import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'

type Phone = 'ios' | 'android'

/** The phone whose browser shows the page; none on a desktop. */
export function phoneOfBrowser(userAgent = navigator.userAgent): Phone | undefined {
  if (/Android/i.test(userAgent)) return 'android'
  if (/iPhone|iPad|iPod/i.test(userAgent)) return 'ios'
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

export const isPhoneBrowser = () => Boolean(phoneOfBrowser()) && !isNativeApp()
