import { version } from '#/package.json'
import { type TenantConfig, tenantConfig } from './tenantConfig'

const megabyte = 1024 * 1024

const upload = {
  limit: {
    image: 10 * megabyte,
    audio: 200 * megabyte,
    video: { android: 50 * megabyte, ios: 50 * megabyte, web: 500 * megabyte },
    pdf: 20 * megabyte,
    csv: 10 * megabyte,
  },
  mimeTypes: {
    image: ['image/png', 'image/jpeg', 'image/heic'],
    wallpaper: ['image/png', 'image/jpeg'],
    audio: ['audio/mpeg', 'audio/mp3', 'audio/wav', 'audio/x-wav', 'audio/x-m4a'],
    video: ['video/mp4', 'video/quicktime'],
    pdf: ['application/pdf'],
    csv: ['text/csv'],
  },
} as const

// An address that starts with "/" is on the application's own origin.
const toAddress = (text = '') => (text.startsWith('/') ? location.origin + text : text)
const toHostAddress = (host: string) => (host.startsWith('/') ? toAddress(host) : `https://${host}`)
const toSocketAddress = (text?: string) => toAddress(text).replace(/^http/, 'ws')

export function createRuntimeConfig(tenant: TenantConfig, settings: Partial<ImportMetaEnv>) {
  const storage = toAddress(settings.QUOREL_STORAGE_URL)
  const functions = toAddress(settings.QUOREL_FUNCTIONS_URL)
  return {
    theme: { dark: tenant.theme.dark },
    appName: tenant.appName,
    applicationType: tenant.applicationType ?? 'organization',
    artistId: settings.QUOREL_ARTIST_ID || tenant.artistId || '',
    modules: tenant.custom.modules,
    tutorials: tenant.custom.tutorials ?? [],
    globalTabs: tenant.custom.globalTabs ?? [],
    artistTabs: tenant.custom.artistTabs ?? [],
    firebase: {
      appId: settings.QUOREL_BACKEND_APP_ID ?? '',
      projectId: settings.QUOREL_BACKEND_PROJECT_ID ?? '',
      apiKey: settings.QUOREL_BACKEND_API_KEY ?? '',
      senderId: settings.QUOREL_BACKEND_SENDER_ID ?? '',
      measurementId: settings.QUOREL_BACKEND_MEASUREMENT_ID ?? '',
    },
    coreApiUrl: toAddress(settings.QUOREL_GRAPHQL_URL),
    coreApiSubscriptionUrl: toSocketAddress(settings.QUOREL_GRAPHQL_SOCKET_URL),
    appStorageUrl: `${storage}/apps/${tenant.storagePath}/`,
    commonStorageUrl: `${storage}/apps/common/`,
    applicationKey: tenant.applicationKey ?? '',
    environment: settings.QUOREL_ENVIRONMENT ?? 'production',
    organizationId: settings.QUOREL_ORGANIZATION_ID ?? '',
    stripeApiKey: settings.QUOREL_CARD_KEY ?? '',
    revenueCatApiKey: {
      ios: settings.QUOREL_PURCHASES_IOS_KEY ?? '',
      android: settings.QUOREL_PURCHASES_ANDROID_KEY ?? '',
    },
    domain: toAddress(settings.QUOREL_WEB_URL).replace(/\/$/, ''),
    appInfo: {
      ios: { bundleId: tenant.ios?.bundleId || '', storeId: tenant.ios?.appId || '' },
      android: { bundleId: tenant.android?.bundleId || '' },
    },
    platform: tenant.platform,
    search: {
      appId: settings.QUOREL_SEARCH_APP_ID ?? '',
      apiKey: settings.QUOREL_SEARCH_KEY ?? '',
      address: toAddress(settings.QUOREL_SEARCH_URL),
    },
    affiliate: {
      host: settings.QUOREL_AFFILIATE_HOST ?? '',
      advertiserId: settings.QUOREL_AFFILIATE_ADVERTISER_ID ?? '',
      groupId: Number(settings.QUOREL_AFFILIATE_GROUP_ID ?? 0),
      visitIdPrefix: settings.QUOREL_AFFILIATE_VISIT_PREFIX ?? '',
      actionIdPrefix: settings.QUOREL_AFFILIATE_ACTION_PREFIX ?? '',
    },
    googleMapApiKey: settings.QUOREL_MAPS_KEY ?? '',
    functionsEndpoint: functions,
    theoPlayerLibraryLocation: toAddress(settings.QUOREL_VIDEO_PLAYER_URL),
    agoraAppId: settings.QUOREL_VIDEO_ROOM_APP_ID ?? '',
    deepLinkUrl: toAddress(tenant.deeplinkUrl),
    dynamicLinkUrl: toAddress(settings.QUOREL_SHORT_LINK_URL),
    fairplayCertificateUrl: `${functions}/drm/certs`,
    helpUrl: toAddress(tenant.helpUrl),
    platformUrl: toHostAddress(tenant.applink),
    intercomAppId: settings.QUOREL_SUPPORT_CHAT_APP_ID ?? '',
    buildId: settings.QUOREL_BUILD_ID ?? '',
    releaseVersion: version,
    meta: {
      ogImage: `${storage}/apps/${tenant.applicationKey}/images/og.png`,
      url: tenant.deeplinkUrl && toAddress(tenant.deeplinkUrl),
    },
    upload,
    abyssaleApiKey: settings.QUOREL_BANNER_KEY ?? '',
    nft: {
      tokenURIPrefix: `${toAddress(settings.QUOREL_NFT_METADATA_URL)}/contracts/`,
      contractAddress: {
        ItemRegisterer: settings.QUOREL_NFT_ITEM_REGISTERER ?? '',
        forwarderAddress: settings.QUOREL_NFT_FORWARDER ?? '',
      },
      metaTransactionEndpoint: toAddress(settings.QUOREL_NFT_RELAY_URL),
      signingDomain: {
        name: settings.QUOREL_NFT_SIGNING_DOMAIN_NAME ?? '',
        version: settings.QUOREL_NFT_SIGNING_DOMAIN_VERSION ?? '',
      },
      web3auth: {
        clientId: settings.QUOREL_WALLET_CLIENT_ID ?? '',
        verifier: settings.QUOREL_WALLET_VERIFIER ?? '',
        logoDark: toAddress(settings.QUOREL_WALLET_LOGO_DARK_URL),
        logoLight: toAddress(settings.QUOREL_WALLET_LOGO_LIGHT_URL),
      },
      polygon: {
        rpcUrl: toAddress(settings.QUOREL_POLYGON_RPC_URL),
        explorerUrl: toAddress(settings.QUOREL_POLYGON_EXPLORER_URL),
      },
      mumbai: {
        rpcUrl: toAddress(settings.QUOREL_MUMBAI_RPC_URL),
        explorerUrl: toAddress(settings.QUOREL_MUMBAI_EXPLORER_URL),
      },
      metamask: {
        siteUrl: toAddress(settings.QUOREL_METAMASK_URL),
        linkUrl: toAddress(settings.QUOREL_METAMASK_LINK_URL),
      },
    },
    dynamicLinkPrefix: tenant.dynamicLinkPrefix,
    dynamicLinkWebApiKey: settings.QUOREL_SHORT_LINK_KEY ?? '',
  } as const
}

export type RuntimeConfig = ReturnType<typeof createRuntimeConfig>

export const runtimeConfig = createRuntimeConfig(tenantConfig, import.meta.env)
