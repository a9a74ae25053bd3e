import { tenant } from '#/tenants/selected'

export type TenantModules = {
  tutorial: boolean
  trade: boolean
  membership: boolean
  thread: boolean
  prepaidPoint?: { chargeable: boolean }
  gacha: boolean
  nft: boolean
  liveStream: boolean
  item: boolean
  store: boolean
  campaign: boolean
  mission: boolean
  resale: boolean
  preSale: boolean
  event: boolean
  cart: boolean
  pickup: boolean
  eprint: boolean
  konbiniPayment: boolean
}

type GlobalTab =
  | 'home'
  | 'campaign-events'
  | 'notifications'
  | 'myProfile'
  | 'myCollections'
  | 'artist'
  | 'events'
  | 'pickup'

type ArtistTab =
  | 'home'
  | 'collections'
  | 'gachas'
  | 'missions'
  | 'trade'
  | 'cart'
  | 'notifications'
  | 'myProfile'
  | 'posts'
  | 'threads'
  | 'store'
  | 'ownedItems'
  | 'events'
  | 'postVideos'
  | 'gallery'
  | 'artistProfile'

export type TenantConfig = {
  theme: { dark: boolean }
  appName: string
  organizationId: string
  version: string
  liveUpdateAppId: string
  applicationKey?: string
  applicationType?: 'organization' | 'standalone'
  artistId?: string
  languages: ('ja' | 'en')[]
  ios?: { bundleId?: string; appId?: string }
  android?: { bundleId?: string }
  platform: ('native' | 'web')[]
  custom: {
    modules: TenantModules
    tutorials?: string[]
    globalTabs?: GlobalTab[]
    artistTabs?: ArtistTab[]
  }
  deeplinkUrl?: string
  applink: string
  helpUrl?: string
  storagePath: string
  dynamicLinkPrefix: string
  deeplinkDev?: string
  deeplinkStg: string
  deeplinkProd: string
}

export const tenantConfig: TenantConfig = tenant
