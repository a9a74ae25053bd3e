import { onDemand } from '#/components/page'
import { type PageKey, pages } from './pages'
import type { RouteList, Viewer } from './resolveRoute'
import { resolveRoute } from './resolveRoute'

export const pageViews = Object.fromEntries(
  Object.entries(pages).map(([key, load]) => [key, onDemand(load)]),
) as Record<PageKey, ReturnType<typeof onDemand>>

/** Fetches the code of the page that a path ends at; undefined when it is there already. */
export function preparePage(list: RouteList, pathname: string, viewer: Viewer) {
  let resolution = resolveRoute(list, pathname, viewer)
  for (let step = 0; step < 3 && 'redirect' in resolution; step++) {
    resolution = resolveRoute(list, resolution.redirect.replace(/[?#].*/, ''), viewer)
  }
  return 'page' in resolution && resolution.page ? pageViews[resolution.page].prepare() : undefined
}

// The first page's data and pictures go first.
const firstPageTime = 2000

/** Fetches the pages that the viewer may open, one after the other, while the browser has nothing to do. */
export function preparePagesWhenIdle(list: RouteList, viewer: Viewer) {
  const waiting = new Set(
    list
      .filter(({ when }) => !when || when(viewer))
      .flatMap(({ page }) => (typeof page === 'object' ? Object.values(page) : page)),
  )
  let stopped = false
  const next = async () => {
    await new Promise((resolve) => setTimeout(resolve, firstPageTime))
    for (const page of waiting) {
      await new Promise((resolve) => (window.requestIdleCallback ?? setTimeout)(resolve))
      if (stopped) return
      await pageViews[page].prepare()
    }
  }
  void next()
  return () => {
    stopped = true
  }
}
