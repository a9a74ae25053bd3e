import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { clientCache } from '#/shell/data/cache'
import { appHistory } from '#/shell/navigation/history'
import { getRouteTable } from '#/shell/navigation/routes'
import { preparePage } from './pageViews'
import type { Viewer } from './resolveRoute'
import { createRouteList } from './routeLists'

export const appRouteList = createRouteList(getRouteTable(runtimeConfig.applicationType))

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
