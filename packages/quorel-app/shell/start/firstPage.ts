import { runtimeConfig } from '#/shell/config/runtimeConfig'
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

/** Who is signed in takes a moment to find out; the code of either first page comes meanwhile. */
export function prepareFirstPage() {
  const { pathname } = appHistory.getLocation()
  for (const viewer of [visitor, { ...visitor, hasAccount: true, isSigned: true }]) {
    void preparePage(appRouteList, pathname, viewer)
  }
}
