/** The application can't start without it. */
const required = Symbol('required')
/** Nothing is missing without it: it has a default, or the hosted service is meant. */
const optional = Symbol('optional')

/**
 * Every setting that a build is given, with what a release lacks without it. No other variable of the
 * machine gets in; these are public, as anybody can read them in the scripts.
 */
const buildSettings = {
  QUOREL_TENANT: optional,
  QUOREL_ARTIST_ID: optional,
  CI_BUILD_NUMBER: 'the build number in crash reports',
  QUOREL_BUILD_ID: optional,
  QUOREL_ENVIRONMENT: optional,
  QUOREL_ORGANIZATION_ID: required,
  QUOREL_WEB_URL: 'shared links and the sitemap',
  QUOREL_STAGING_WEB_VIEW_HOST: 'the staging host showing what production shows',
  QUOREL_HELP_URL: 'the help pages',
  QUOREL_APP_LINK_HOST: 'the terms and the privacy policy',
  QUOREL_DEEP_LINK_HOST_DEVELOPMENT: 'links of the development host opening in the phone application',
  QUOREL_DEEP_LINK_HOST_STAGING: 'links of the staging host opening in the phone application',
  QUOREL_DEEP_LINK_HOST_PRODUCTION: 'links of the production host opening in the phone application',
  QUOREL_IOS_BUNDLE_ID: 'opening the iOS application from the web',
  QUOREL_IOS_STORE_ID: 'the way to the iOS store page',
  QUOREL_ANDROID_BUNDLE_ID: 'the way to the Android application and its store page',
  QUOREL_LIVE_UPDATE_APP_ID: 'live updates of the phone application',
  QUOREL_GRAPHQL_URL: required,
  QUOREL_GRAPHQL_SOCKET_URL: 'comments, likes and the audience of live streams',
  QUOREL_IDENTITY_URL: optional,
  QUOREL_STORAGE_URL: required,
  QUOREL_UPLOAD_URL: optional,
  QUOREL_FUNCTIONS_URL: 'licences for protected video and audio',
  QUOREL_BACKEND_PROJECT_ID: required,
  QUOREL_BACKEND_APP_ID: 'analytics',
  QUOREL_BACKEND_API_KEY: required,
  QUOREL_BACKEND_SENDER_ID: 'push notifications',
  QUOREL_BACKEND_MEASUREMENT_ID: 'analytics on the web',
  QUOREL_CARD_URL: 'registering a card',
  QUOREL_CARD_KEY: 'registering a card',
  QUOREL_PURCHASES_IOS_KEY: 'purchases in the iOS store',
  QUOREL_PURCHASES_ANDROID_KEY: 'purchases in the Android store',
  QUOREL_SUPPORT_CHAT_URL: 'the support chat',
  QUOREL_SUPPORT_CHAT_APP_ID: 'the support chat',
  QUOREL_CRASH_REPORTING_URL: 'crash reports',
  QUOREL_DEFECT_REPORT_URL: 'the form for reporting a defect',
  QUOREL_POSTAL_BANK_HELP_URL: "the link to the postal bank's help on transfer numbers",
  QUOREL_CONTACT_URL: "the link to the operator's contact page under the artists' bank form",
  QUOREL_BANK_CODE_SEARCH_URL: 'the link to the search for bank codes',
  QUOREL_REQUIRED_VERSION_URL: 'the prompt to update the phone application',
  QUOREL_MAPS_KEY: 'maps and the search for places',
  QUOREL_PLACES_URL: optional,
  QUOREL_VIDEO_ROOM_APP_ID: 'watching and broadcasting live streams',
  QUOREL_VIDEO_ROOM_URL: optional,
  QUOREL_VIDEO_PLAYER_URL: 'the player for protected video and audio',
  QUOREL_VIDEO_PLAYER_INTEGRITY: optional,
  // "{version}" in these two stands for the PDF renderer's. The build has both itself.
  QUOREL_PDF_WORKER_URL: optional,
  QUOREL_PDF_CHARACTER_MAPS_URL: optional,
  QUOREL_BANNER_URL: 'generated banners',
  QUOREL_BANNER_KEY: 'generated banners',
  QUOREL_SHORT_LINK_URL: 'short links',
  QUOREL_SHORT_LINK_KEY: 'short links',
  QUOREL_SEARCH_URL: optional,
  QUOREL_SEARCH_APP_ID: 'the search for artists and items',
  QUOREL_SEARCH_KEY: 'the search for artists and items',
  QUOREL_AFFILIATE_HOST: optional,
  QUOREL_AFFILIATE_ADVERTISER_ID: optional,
  QUOREL_AFFILIATE_GROUP_ID: optional,
  QUOREL_AFFILIATE_VISIT_PREFIX: optional,
  QUOREL_AFFILIATE_ACTION_PREFIX: optional,
  QUOREL_POSTAL_CODE_URL: 'finding an address by its postal code',
  QUOREL_NFT_METADATA_URL: 'issuing NFTs',
  QUOREL_NFT_ITEM_REGISTERER: 'issuing NFTs',
  QUOREL_NFT_FORWARDER: 'issuing NFTs',
  QUOREL_NFT_RELAY_URL: 'issuing NFTs',
  QUOREL_NFT_SIGNING_DOMAIN_NAME: 'issuing NFTs',
  QUOREL_NFT_SIGNING_DOMAIN_VERSION: 'issuing NFTs',
  QUOREL_WALLET_CLIENT_ID: 'the hosted wallet',
  QUOREL_WALLET_VERIFIER: 'the hosted wallet',
  QUOREL_WALLET_LOGO_DARK_URL: "the hosted wallet's own view",
  QUOREL_WALLET_LOGO_LIGHT_URL: "the hosted wallet's own view",
  QUOREL_WALLET_URL: optional,
  QUOREL_POLYGON_RPC_URL: "wallets' balances and the hosted wallet in production",
  QUOREL_POLYGON_EXPLORER_URL: "the hosted wallet's own view in production",
  QUOREL_MUMBAI_RPC_URL: "wallets' balances and the hosted wallet outside production",
  QUOREL_MUMBAI_EXPLORER_URL: "the hosted wallet's own view outside production",
  QUOREL_METAMASK_URL: "the way to MetaMask's download page",
  QUOREL_METAMASK_LINK_URL: "opening the application in MetaMask's browser",
  QUOREL_EXCLUDED_ACCOUNT_ID: "hiding the excluded account's replies",
  QUOREL_BROADCASTER_IDS: 'the accounts that may broadcast by their id',
} as const

export type BuildSetting = keyof typeof buildSettings
export type Settings = Partial<Record<BuildSetting, string>>

const names = Object.keys(buildSettings) as BuildSetting[]

/** The settings among a machine's variables. An empty one counts as not given. */
export const pickSettings = (variables: Record<string, string | undefined>): Settings =>
  Object.fromEntries(names.filter((name) => variables[name]).map((name) => [name, variables[name]]))

/** By whole names: a prefix would also publish `QUOREL_CARD_KEY_SECRET`. */
export const toDefinitions = (settings: Settings) =>
  Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [`import.meta.env.${name}`, JSON.stringify(value)]),
  )

/** What stops a release, and what it would lack. */
export function checkSettings(settings: Settings, { needsArtist }: { needsArtist: boolean }) {
  const absent = names.filter((name) => !settings[name])
  return {
    missing: absent.filter(
      (name) => buildSettings[name] === required || (needsArtist && name === 'QUOREL_ARTIST_ID'),
    ),
    warnings: absent.flatMap((name) => {
      const lack = buildSettings[name]
      return typeof lack === 'string' ? `Without ${name} this release lacks ${lack}.` : []
    }),
  }
}
