import type { TenantConfig } from '../shell/config/tenantConfig'
import { organizationRoutes, type RouteKey, standaloneRoutes } from '../shell/navigation/routeTable'
import { offersWholeApplication } from '../shell/start/chooseRouter'
import { resolveRoute } from '../shell/start/resolveRoute'
import { createRouteList, createWebConsoleList } from '../shell/start/routeLists'

// A visitor may open them, but they mean nothing without the step before.
const laterSteps: RouteKey[] = ['MailAuthArtist', 'PasswordReset', 'Tutorial', 'DeactivationCompletion']

/** The paths without an id that show a visitor of the tenant's web address a page. */
export function publicPaths({ applicationType, platform, custom }: TenantConfig, environment = 'production') {
  const table = applicationType === 'standalone' ? standaloneRoutes : organizationRoutes
  const onTheWeb = { platform, environment, native: false, isConsole: false, onStagingWebView: false }
  const list = offersWholeApplication(onTheWeb) ? createRouteList(table) : createWebConsoleList()
  const visitor = { hasAccount: false, isSigned: false, isConsole: false, targetPath: '/home', ...custom }
  const paths = Object.entries(table)
    .filter(([key, { path }]) => !path.includes(':') && !laterSteps.includes(key as RouteKey))
    .map(([, { path }]) => path)
  return [...new Set(paths)].filter((path) => {
    const found = resolveRoute(list, path, visitor)
    return 'params' in found && !Object.keys(found.params).length
  })
}
