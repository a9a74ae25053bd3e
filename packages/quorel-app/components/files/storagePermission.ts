import { Filesystem } from '@capacitor/filesystem'
import { isNativeApp } from '#/shell/device/platform'

/** Whether files may be written. Fails when the user refused before, since the phone won't ask again. */
export async function ensureStoragePermission() {
  if (!isNativeApp()) return true
  const { publicStorage } = await Filesystem.checkPermissions()
  if (publicStorage === 'granted') return true
  if (publicStorage === 'denied') throw new Error('storageDeniedError')
  return (await Filesystem.requestPermissions()).publicStorage === 'granted'
}
