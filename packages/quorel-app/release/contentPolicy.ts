import { createHash } from 'node:crypto'
import type { BuildSetting, Settings } from './settings.ts'

type Policy = Record<string, string[]>

/** The strictest under which every page works while all services are on the application's own origin. */
const basis: Policy = {
  'default-src': ["'none'"],
  'script-src': ["'self'"],
  // The widgets write their styles into the page.
  'style-src': ["'self'", "'unsafe-inline'"],
  'img-src': ["'self'", 'data:', 'blob:', 'https://i.ytimg.com'],
  'font-src': ["'self'", 'data:'],
  'connect-src': ["'self'"],
  'media-src': ["'self'", 'blob:'],
  'worker-src': ["'self'"],
  'frame-src': ['https://www.youtube-nocookie.com'],
  // Posts hold forms of the artists' shops.
  'form-action': ['https:'],
  'base-uri': ["'none'"],
  'frame-ancestors': ["'none'"],
  'manifest-src': ["'self'"],
}

const asked = ['connect-src']
const stored = ['connect-src', 'img-src', 'media-src']

/** What the page does with the host of a setting. */
const uses: Partial<Record<BuildSetting, string[]>> = {
  QUOREL_GRAPHQL_URL: asked,
  QUOREL_GRAPHQL_SOCKET_URL: asked,
  QUOREL_IDENTITY_URL: asked,
  QUOREL_STORAGE_URL: stored,
  QUOREL_UPLOAD_URL: stored,
  QUOREL_FUNCTIONS_URL: asked,
  QUOREL_CARD_URL: asked,
  QUOREL_SUPPORT_CHAT_URL: ['script-src'],
  QUOREL_CRASH_REPORTING_URL: asked,
  QUOREL_REQUIRED_VERSION_URL: asked,
  QUOREL_PLACES_URL: asked,
  QUOREL_VIDEO_ROOM_URL: asked,
  QUOREL_VIDEO_PLAYER_URL: ['script-src'],
  QUOREL_PDF_WORKER_URL: ['worker-src', 'script-src'],
  QUOREL_PDF_CHARACTER_MAPS_URL: asked,
  QUOREL_BANNER_URL: stored,
  QUOREL_SHORT_LINK_URL: asked,
  QUOREL_SEARCH_URL: asked,
  QUOREL_AFFILIATE_HOST: ['script-src', 'connect-src', 'img-src'],
  QUOREL_POSTAL_CODE_URL: asked,
  QUOREL_NFT_METADATA_URL: asked,
  QUOREL_NFT_RELAY_URL: asked,
  QUOREL_WALLET_URL: asked,
  QUOREL_WALLET_LOGO_DARK_URL: ['img-src'],
  QUOREL_WALLET_LOGO_LIGHT_URL: ['img-src'],
  QUOREL_POLYGON_RPC_URL: asked,
  QUOREL_MUMBAI_RPC_URL: asked,
}

/**
 * Where the libraries of hosted services go by themselves: with a setting, or unless another takes their place. One that
 * is on the application's own origin is no hosted service.
 */
const hosted: { when?: BuildSetting; unless?: BuildSetting; adds: Policy }[] = [
  {
    unless: 'QUOREL_IDENTITY_URL',
    adds: {
      'script-src': ['https://apis.google.com'],
      'connect-src': ['https://identitytoolkit.googleapis.com', 'https://securetoken.googleapis.com'],
      'frame-src': ['https://{QUOREL_BACKEND_PROJECT_ID}.firebaseapp.com'],
    },
  },
  {
    unless: 'QUOREL_UPLOAD_URL',
    adds: Object.fromEntries(stored.map((name) => [name, ['https://firebasestorage.googleapis.com']])),
  },
  {
    when: 'QUOREL_BACKEND_MEASUREMENT_ID',
    adds: {
      'script-src': ['https://www.googletagmanager.com'],
      'img-src': ['https://*.google-analytics.com', 'https://www.googletagmanager.com'],
      'connect-src': [
        'https://firebase.googleapis.com',
        'https://firebaseinstallations.googleapis.com',
        'https://*.google-analytics.com',
        'https://*.analytics.google.com',
        'https://www.googletagmanager.com',
      ],
    },
  },
  {
    when: 'QUOREL_MAPS_KEY',
    adds: {
      'script-src': ['https://maps.googleapis.com'],
      'style-src': ['https://fonts.googleapis.com'],
      'font-src': ['https://fonts.gstatic.com'],
      'img-src': ['https://*.googleapis.com', 'https://*.gstatic.com', 'https://*.googleusercontent.com'],
      'connect-src': ['https://*.googleapis.com', 'https://*.gstatic.com'],
      'worker-src': ['blob:'],
    },
  },
  {
    when: 'QUOREL_SEARCH_APP_ID',
    unless: 'QUOREL_SEARCH_URL',
    adds: { 'connect-src': ['https://*.algolia.net', 'https://*.algolianet.com'] },
  },
  {
    when: 'QUOREL_VIDEO_ROOM_APP_ID',
    adds: {
      'connect-src': ['agora.io', 'sd-rtn.com'].flatMap((host) => [
        `https://*.${host}:*`,
        `wss://*.${host}:*`,
      ]),
      'worker-src': ['blob:'],
    },
  },
  {
    when: 'QUOREL_WALLET_CLIENT_ID',
    adds: {
      'connect-src': ['https://*.web3auth.io', 'wss://*.web3auth.io', 'https://*.tor.us'],
      'img-src': ['https://*.web3auth.io'],
      'frame-src': ['https://*.web3auth.io'],
    },
  },
  {
    when: 'QUOREL_SUPPORT_CHAT_URL',
    adds: {
      'script-src': ['https://js.intercomcdn.com'],
      'connect-src': ['https://*.intercom.io', 'wss://*.intercom.io', 'https://*.intercomcdn.com'],
      'img-src': ['https://*.intercomcdn.com', 'https://static.intercomassets.com'],
      'font-src': ['https://*.intercomcdn.com'],
      'media-src': ['https://js.intercomcdn.com'],
      'frame-src': ['https://intercom-sheets.com'],
    },
  },
]

const isOwn = (value: string) => value.startsWith('/')

/** The origins of a setting; none for what is on the application's own. */
function originsOf(name: BuildSetting, value: string) {
  if (isOwn(value)) return []
  const { origin } = new URL(value.includes('://') ? value : `https://${value}`)
  const socket = origin.replace(/^http/, 'ws')
  if (name === 'QUOREL_GRAPHQL_SOCKET_URL') return [socket]
  return name === 'QUOREL_VIDEO_ROOM_URL' ? [origin, socket] : [origin]
}

const scripts = /<script(?![^>]*\ssrc=)[^>]*>([\s\S]*?)<\/script>/g

/** The line that a release's host sends with its pages. */
export function contentPolicy(indexHtml: string, settings: Settings) {
  const hashes = [...indexHtml.matchAll(scripts)].map(
    ([, script = '']) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
  )
  const own = Object.entries(uses).map(([name, directives]): Policy => {
    const value = settings[name as BuildSetting]
    const origins = value ? originsOf(name as BuildSetting, value) : []
    return Object.fromEntries(directives.map((directive) => [directive, origins]))
  })
  const isHosted = (name: BuildSetting) => !!settings[name] && !isOwn(settings[name])
  const others = hosted
    .filter(({ when, unless }) => (!when || isHosted(when)) && !(unless && settings[unless]))
    .map(({ adds }) => adds)
  return Object.entries(basis)
    .map(([name, sources]) => {
      const more = [{ 'script-src': hashes }, ...own, ...others].flatMap(
        (policy: Policy) => policy[name] ?? [],
      )
      return [name, ...new Set([...sources, ...more])].join(' ')
    })
    .join('; ')
    .replace(/\{(\w+)\}/g, (_, name: BuildSetting) => settings[name] ?? '')
}
