import type { ApolloClient } from '@apollo/client'
import { type OnDemand, onDemand } from '#/components/page'
import { whenStill } from '#/shell/device/stillness'
import { appHistory } from '#/shell/navigation/history'
import { routes } from '#/shell/navigation/routes'
import type { PageKey } from '#/shell/navigation/routeTable'
import { landingPages } from './landingPages'
import { resolveRoute, type Viewer } from './resolveRoute'
import type { RouteList } from './routeLists'

const isLandingPage = (key: PageKey): key is keyof typeof landingPages => key in landingPages

const loadPage = async (key: PageKey) =>
  isLandingPage(key) ? landingPages[key]() : (await import('./pages')).pages[key]()

const views = new Map<PageKey, OnDemand<object>>()
let opened: OnDemand<object> | undefined

export function pageView(key: PageKey) {
  const view = views.get(key) ?? onDemand<object>(() => loadPage(key))
  views.set(key, view)
  return view
}

/** The page at which a path ends. */
export function findPage(list: RouteList, pathname: string, viewer: Viewer) {
  let resolution = resolveRoute(list, pathname, viewer)
  for (let step = 0; step < 3 && 'redirect' in resolution; step++) {
    resolution = resolveRoute(list, resolution.redirect.replace(/[?#].*/, ''), viewer)
  }
  return 'page' in resolution && resolution.page ? resolution : undefined
}

/**
 * Fetches the code of the page that a path ends at; undefined when it is there already. A page that the user
 * is opening is waited for, any other is tried once.
 */
export function preparePage(list: RouteList, pathname: string, viewer: Viewer, isOpening = false) {
  const found = findPage(list, pathname, viewer)
  if (!found) return undefined
  const view = pageView(found.page)
  if (!isOpening) return view.prepare()
  if (opened !== view) opened?.giveUp()
  opened = view
  return view.open()
}

// The first page's data and pictures go first.
const firstPageTime = 2000

// At a door there is often no line. Of a page only the route counts.
const doorPaths = [routes.MyOwnedItems, routes.MyTickets, routes.OwnedItemDetail]

/**
 * Fetches the tabs that the viewer may open, and what they need at a door, one after the other, while the browser
 * has nothing to do.
 */
export function prepareTabsWhenIdle(list: RouteList, viewer: Viewer, client: ApolloClient) {
  let stopped = false
  const prepareAll = async () => {
    await new Promise((resolve) => setTimeout(resolve, firstPageTime))
    const { makePageReady } = await import('./makePageReady')
    if (stopped) return
    appHistory.makeReadyWith((path) => makePageReady(client, list, path, viewer))
    const { tabPaths } = await import('#/components/layout/barTabs')
    for (const path of [...tabPaths(viewer), ...(viewer.isSigned ? doorPaths : [])]) {
      await whenStill()
      if (stopped) return
      const resolution = resolveRoute(list, path, viewer)
      if ('page' in resolution && resolution.page) await pageView(resolution.page).prepare()
    }
  }
  // What doesn't come now is fetched when it is opened.
  prepareAll().catch(() => undefined)
  return () => {
    stopped = true
    appHistory.makeReadyWith(undefined)
  }
}
