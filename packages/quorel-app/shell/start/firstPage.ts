import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { clientCache } from '#/shell/data/cache'
import { appHistory } from '#/shell/navigation/history'
import { organizationRouteList } from './organizationRouteList'
import { preparePage } from './pageViews'
import type { Viewer } from './resolveRoute'
import { standaloneRouteList } from './standaloneRouteList'

export const appRouteList =
  runtimeConfig.applicationType === 'standalone' ? standaloneRouteList : organizationRouteList

export const visitor: Viewer = {
  hasAccount: false,
  isSigned: false,
  isConsole: false,
  targetPath: '/home',
  modules: runtimeConfig.modules,
}

/** Who is signed in takes a moment to find out. The code comes meanwhile: the cache tells whose page it will be. */
export function prepareFirstPage() {
  const isSigned = Boolean(clientCache.extract().ROOT_QUERY?.user)
  void preparePage(appRouteList, appHistory.getLocation().pathname, {
    ...visitor,
    hasAccount: isSigned,
    isSigned,
  })
}
