import { Filesystem } from '@capacitor/filesystem'
import { isNativeApp } from '#/shell/device/platform'

/** Whether files may be written. Fails when the user refused before, since the phone won't ask again. */
export async function ensureStoragePermission(
  filesystem: Pick<typeof Filesystem, 'checkPermissions' | 'requestPermissions'> = Filesystem,
) {
  if (!isNativeApp()) return true
  const { publicStorage } = await filesystem.checkPermissions()
  if (publicStorage === 'granted') return true
  if (publicStorage === 'denied') throw new Error('storageDeniedError')
  return (await filesystem.requestPermissions()).publicStorage === 'granted'
}
