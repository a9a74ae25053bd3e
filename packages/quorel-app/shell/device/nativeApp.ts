import { App } from '@capacitor/app'
import { registerPlugin } from '@capacitor/core'
import { useEffect, useState } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isUpdateRequired } from './isUpdateRequired'
import { currentPlatform, isNativeApp, type Platform } from './platform'
import { removeRegisterNewMembership } from './preferences'

interface SettingsPage {
  open(): Promise<void>
}

const settingsPage = registerPlugin<SettingsPage>('SettingsPage', { web: { async open() {} } })

const openOutside = (address: string) => window.open(address, '_blank', 'noopener')

export function openStorePageFor({ iosAppId, androidAppId }: { iosAppId: string; androidAppId: string }) {
  openOutside(
    currentPlatform() === 'ios'
      ? `https://apps.apple.com/app/id${iosAppId}`
      : `https://play.google.com/store/apps/details?id=${androidAppId}`,
  )
}

export function openStorePage() {
  if (!isNativeApp()) throw new Error('Non-native platform is not supported')
  const { ios, android } = runtimeConfig.appInfo
  openStorePageFor({ iosAppId: ios.storeId, androidAppId: android.bundleId })
}

export async function openAppSettings({ webSetting }: { webSetting?: () => void } = {}) {
  if (isNativeApp()) await settingsPage.open()
  else webSetting?.()
}

export function useAppVersion() {
  const [version, setVersion] = useState<string | null>(null)
  useEffect(() => {
    if (!isNativeApp()) return
    App.getInfo().then(
      (info) => setVersion(info.version),
      () => {},
    )
  }, [])
  return version
}

// A tenant's record of the lowest versions it accepts: { "ios": "1.4.0", "android": "1.4.2" }.
export async function fetchRequiredAppVersion(platform: Platform, applicationKey: string) {
  const address = import.meta.env.QUOREL_REQUIRED_VERSION_URL
  if (!address) return undefined
  const response = await fetch(`${address}/${applicationKey}.json`, { cache: 'no-store' })
  if (!response.ok) return undefined
  const versions = (await response.json()) as Partial<Record<Platform, string>>
  return versions[platform]
}

export function useForcedUpdateRequired() {
  const version = useAppVersion()
  const [required, setRequired] = useState(false)
  useEffect(() => {
    if (!version) return
    fetchRequiredAppVersion(currentPlatform(), runtimeConfig.applicationKey).then(
      (lowest) => lowest && isUpdateRequired(version, lowest) && setRequired(true),
      () => {},
    )
  }, [version])
  return required
}

export function useClearMembershipFlagOnInactive() {
  useEffect(() => {
    if (!isNativeApp()) return
    const listener = App.addListener('appStateChange', ({ isActive }) => {
      if (!isActive) removeRegisterNewMembership()
    })
    return () => {
      listener.then((handle) => handle.remove())
    }
  }, [])
}

export function useRemoveAppListenersOnUnmount() {
  useEffect(
    () => () => {
      App.removeAllListeners()
    },
    [],
  )
}
