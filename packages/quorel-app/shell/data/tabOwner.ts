import { secureStore } from '#/shell/device/secureStore'
import { type DeviceOwner, leftBehind } from './deviceOwner'

const key = 'tabOwner'

/**
 * A browser keeps secrets by the tab, where no other window can clear them, and a page that comes back finds those of
 * whoever used the tab since. So the tab says whose they are.
 */
export async function handOverTab(next: DeviceOwner, { keepRecords = false } = {}) {
  const former: DeviceOwner = JSON.parse(sessionStorage.getItem(key) ?? 'null')
  if (!keepRecords && leftBehind(former, next) === 'everything') await secureStore.clear()
  sessionStorage.setItem(key, JSON.stringify(next && { uid: next.uid, isAnonymous: next.isAnonymous }))
}
