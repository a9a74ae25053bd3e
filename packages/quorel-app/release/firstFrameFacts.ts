import type { SimplePaletteColorOptions } from '@mui/material/styles'
import { clientAwareness } from '#/api/clientAwareness'
import english from '#/i18n/en/firebase.json'
import japanese from '#/i18n/ja/firebase.json'
import type { TenantConfig } from '#/shell/config/tenantConfig'
import { signInMarkKey } from '#/shell/device/signInMark'
import { organizationRoutes, standaloneRoutes } from '#/shell/navigation/routeTable'
import { toStoredUserKey } from '#/shell/session/user'
import { offersWholeApplication } from '#/shell/start/chooseRouter'
import { landingPages } from '#/shell/start/landingPages'
import { darkPalette, lightPalette } from '#/shell/theme/palettes'
import { artistPlaceholder, firstQueries } from './firstQueries.ts'
import type { HeadStart } from './headStart.ts'
import type { Settings } from './settings.ts'
import type { FirstLoadWatch } from './watchFirstLoad.ts'

const noLine = 'auth/network-request-failed'

/** What `index.html` must know of a tenant before the application runs. */
export function firstFrameFacts(tenant: TenantConfig, settings: Settings) {
  const { background, primary } = tenant.theme.dark ? darkPalette : lightPalette
  const isStandalone = tenant.applicationType === 'standalone'
  const routes = isStandalone ? standaloneRoutes : organizationRoutes
  const keys = Object.keys(landingPages) as (keyof typeof landingPages)[]
  const landingPatterns = keys
    // There the artist's home has its path.
    .filter((key) => !isStandalone || key !== 'GlobalHome')
    .map((key) => [`^${routes[key].path.replace(/:\w+/g, '[^/]+')}/?$`, key] as const)
  return {
    watch: {
      languageKey: 'CapacitorStorage.lang',
      texts: { 'ja-JP': japanese.auth.errors[noLine], 'en-US': english.auth.errors[noLine] },
    } satisfies FirstLoadWatch,
    colors: { background: background?.default, spinner: (primary as SimplePaletteColorOptions).main },
    themeAddress: `${settings.QUOREL_STORAGE_URL ?? ''}/apps/${tenant.storagePath}/theme.json`,
    artistId: isStandalone ? settings.QUOREL_ARTIST_ID || tenant.artistId : undefined,
    signInMarkKey,
    storedUserKey: toStoredUserKey(settings.QUOREL_BACKEND_API_KEY),
    storedDataKey: 'CapacitorStorage.dataCache',
    landingPatterns,
    isForPhones: !offersWholeApplication({
      platform: tenant.platform,
      environment: settings.QUOREL_ENVIRONMENT ?? 'production',
      native: false,
      isConsole: false,
      onStagingWebView: false,
    }),
    queries: landingPatterns.flatMap(([pattern, key]): HeadStart['queries'] => {
      const query = firstQueries[key]
      return query ? [[pattern, query]] : []
    }),
    service: {
      address: settings.QUOREL_GRAPHQL_URL ?? '',
      artistPlaceholder,
      headers: {
        'content-type': 'application/json',
        accept: 'application/graphql-response+json,application/json;q=0.9',
        'apollographql-client-name': clientAwareness.name,
        'apollographql-client-version': clientAwareness.version,
      },
    },
  }
}
