import { isNativeApp } from '#/shell/device/platform'
import { askerKey } from './outsideAnswer'

/** To be called before the page is left for another site that sends an answer back. */
export function noteAsker(uid: string) {
  // Its browser lies over the application, which nobody else can use meanwhile.
  if (isNativeApp()) return
  try {
    sessionStorage.setItem(askerKey, uid)
  } catch {
    // The sign-in lasts no longer than the page.
  }
}
