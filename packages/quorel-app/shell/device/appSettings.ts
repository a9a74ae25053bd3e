import { registerPlugin } from '@capacitor/core'
import { isNativeApp } from './platform'

interface SettingsPage {
  open(): Promise<void>
}

const settingsPage = registerPlugin<SettingsPage>('SettingsPage', { web: { async open() {} } })

export async function openAppSettings({ webSetting }: { webSetting?: () => void } = {}) {
  if (isNativeApp()) await settingsPage.open()
  else webSetting?.()
}
