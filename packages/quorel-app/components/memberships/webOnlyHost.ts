import type { ArtistWithSubscriptionFragment } from '#/api/fragments/artists.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentPlatform, type Platform } from '#/shell/device/platform'
import { parseAddress } from '#/shell/navigation/parseAddress'

const storeEntries = { ios: 'appstore', android: 'playstore' } as const

/** Where to go in a browser when the phone's store sells none of the artist's plans; else nothing. */
export function getWebOnlyMembershipHost(
  subscription: ArtistWithSubscriptionFragment['subscription'] | undefined,
  platform: Platform = currentPlatform(),
  webAddress = runtimeConfig.deepLinkUrl,
) {
  if (platform === 'web') return undefined
  const isSold = subscription?.products?.[0]?.plans?.some((plan) => plan[storeEntries[platform]])
  return isSold ? undefined : parseAddress(webAddress)?.host
}
