import type { SimplePaletteColorOptions } from '@mui/material/styles'
import type { TenantConfig } from '#/shell/config/tenantConfig'
import { signInMarkKey } from '#/shell/device/signInMark'
import { organizationRoutes, standaloneRoutes } from '#/shell/navigation/routeTable'
import { landingPages } from '#/shell/start/landingPages'
import { darkPalette, lightPalette } from '#/shell/theme/palettes'
import type { Settings } from './settings.ts'

/** What `index.html` must know of a tenant before the application runs. */
export function firstFrameFacts(tenant: TenantConfig, settings: Settings) {
  const { background, primary } = tenant.theme.dark ? darkPalette : lightPalette
  const isStandalone = tenant.applicationType === 'standalone'
  const routes = isStandalone ? standaloneRoutes : organizationRoutes
  const keys = Object.keys(landingPages) as (keyof typeof landingPages)[]
  return {
    colors: { background: background?.default, spinner: (primary as SimplePaletteColorOptions).main },
    themeAddress: `${settings.QUOREL_STORAGE_URL ?? ''}/apps/${tenant.storagePath}/theme.json`,
    artistId: isStandalone ? settings.QUOREL_ARTIST_ID || tenant.artistId : undefined,
    signInMarkKey,
    landingPatterns: keys
      // There the artist's home has its path.
      .filter((key) => !isStandalone || key !== 'GlobalHome')
      .map((key) => [`^${routes[key].path.replace(/:\w+/g, '[^/]+')}/?$`, key] as const),
  }
}
