import { Browser } from '@capacitor/browser'
import { isNativeApp } from '#/shell/device/platform'
import { appHistory } from './history'
import { toAppPath } from './toAppPath'

/**
 * The only way a link from data opens: a path inside the application, a web address in a new tab or, on a
 * phone, in the browser above the application. Anything else does nothing.
 */
export function openLink(address: string | null | undefined) {
  const path = toAppPath(address)
  if (path) return appHistory.push(path)
  if (!address || !/^https?:\/\//i.test(address) || !URL.canParse(address)) return
  if (isNativeApp()) void Browser.open({ url: address })
  else window.open(address, '_blank', 'noopener')
}
