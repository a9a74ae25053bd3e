import { useEffect, useState } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isUpdateRequired } from './isUpdateRequired'
import { useAppVersion } from './nativeApp'
import { currentPlatform, isNativeApp, type Platform } from './platform'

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
