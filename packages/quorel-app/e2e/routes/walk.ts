import type { Page, Request, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import type { StoredLanguage } from '../../shell/device/preferences'
import { compilePath } from '../../shell/navigation/matchPath'
import { organizationRoutes, type RouteEntry, type RouteKey } from '../../shell/navigation/routeTable'
import { desktop, openBrowser, pathOf, phone } from '../browser'
import { address } from '../server'
import { signedIn, signedInWithX } from '../signedIn'
import type { Visit } from './addresses'
import { flawsOf } from './flaws'

// SHOTS=FOLDER keeps a picture of every route, in a window of WIDTH, or a desktop's with DESKTOP=1.
const { SHOTS, DESKTOP, WIDTH = phone.viewport!.width } = process.env
const size = DESKTOP ? desktop : { ...phone, viewport: { ...phone.viewport!, width: Number(WIDTH) } }

export const waiting =
  '#root:empty, body[inert], .MuiSkeleton-root, .MuiCircularProgress-indeterminate, img[alt=loading]'

/** Runs in the page. A list's end waits until it is scrolled to, so only what is in sight counts. */
export async function isDrawn(selector: string) {
  for (const _ of [1, 2]) await new Promise(requestAnimationFrame)
  await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 200 }))
  const properties = { opacityProperty: true, visibilityProperty: true }
  // As they were called up to Chromium 120.
  const formerNames = { checkOpacity: true, checkVisibilityCSS: true }
  return ![...document.querySelectorAll(selector)].some((element) => {
    const { top, bottom, left, right } = element.getBoundingClientRect()
    const isInSight = top < innerHeight && bottom >= 0 && left < innerWidth && right > 0
    return isInSight && element.checkVisibility({ ...properties, ...formerNames })
  })
}

async function rename(route: Route, name: string) {
  const response = await route.fetch()
  const text = await response.text()
  await route.fulfill({ response, body: text.replace(/("displayName":")[^"]+/g, `$1${name}`) })
}

/** Moves a window from route to route as a link does, which costs far less than starting the application. */
function drive(page: Page) {
  const running = new Set<Request>()
  let started = 0
  const faults: string[] = []
  page.on('request', (request) => {
    if (request.resourceType() === 'media' || request.url().startsWith('blob:')) return
    running.add(request)
    started += 1
  })
  page.on('requestfinished', (request) => running.delete(request))
  page.on('requestfailed', (request) => running.delete(request))
  page.on('pageerror', (error) => faults.push(`throws ${error}`))
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) faults.push(`logs ${message.text()}`)
  })

  async function settle() {
    const deadline = Date.now() + 60_000
    while (Date.now() < deadline) {
      const [wasQuiet, before] = [!running.size, started]
      if ((await page.evaluate(isDrawn, waiting)) && wasQuiet && started === before) return
    }
    faults.push(`keeps waiting ${[...running].map((request) => request.url())}`)
  }

  async function open(path: string, stored: Visit['stored'] = {}) {
    await page.evaluate(
      ([to, values]) => {
        for (const [key, value] of Object.entries(values))
          localStorage.setItem(`CapacitorStorage.${key}`, JSON.stringify(value))
        history.pushState({ key: to }, '', to)
        dispatchEvent(new PopStateEvent('popstate'))
      },
      [path, stored] as const,
    )
    await settle()
  }
  return { open, settle, takeFaults: () => faults.splice(0) }
}

export interface Walk {
  language?: StoredLanguage
  /** The address of another tenant's build. */
  origin?: () => string
  table?: Record<RouteKey, RouteEntry>
  /** Everybody's, in place of their own. */
  name?: string
  /** Leaves out the routes of others, so that files can share a long walk. */
  isWalking?: (account: Visit['account']) => boolean
  /** More flaws of the open page. */
  inspect?: (page: Page, settle: () => Promise<void>) => Promise<string[]>
}

/** One journey for each account, which opens all its routes in one window and names every flaw by its route. */
export function walkRoutes(
  visits: Partial<Record<RouteKey, Visit>>,
  {
    language = 'ja-JP',
    origin = () => address,
    table = organizationRoutes,
    name,
    isWalking = () => true,
    inspect,
  }: Walk = {},
) {
  const { openPage } = openBrowser(['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'])
  const lines = Object.entries(visits) as [RouteKey, Visit][]

  async function openWindow(account: Visit['account']) {
    const session = account === 'x-umi' ? await signedInWithX(account) : account && (await signedIn(account))
    const page = await openPage(`${origin()}/nowhere`, {
      ...size,
      ...session,
      locale: language,
    })
    if (name) await page.route('**/local/graphql', (route) => rename(route, name))
    if (language !== 'ja-JP') {
      await page.getByText('404 Not Found').waitFor()
      await page.evaluate((value) => localStorage.setItem('CapacitorStorage.lang', value), language)
      await page.reload()
      await page.getByText("Can't find the page").first().waitFor()
    }
    await page.getByText('404 Not Found').waitFor()
    return page
  }

  for (const account of new Set(lines.map(([, visit]) => visit.account).filter(isWalking)))
    test(`the routes of ${account ?? 'a visitor'}`, { timeout: 600_000 }, async () => {
      const page = await openWindow(account)
      const { open, settle, takeFaults } = drive(page)
      const found: string[] = []
      for (const [key, visit] of lines.filter(([, line]) => line.account === account)) {
        const path = typeof visit.address === 'string' ? visit.address : await visit.address()
        await open(path, visit.stored)
        const isThere = compilePath(table[visit.leadsTo ?? key].path)
        if (visit.leadsTo) await page.waitForURL(({ pathname }) => !!isThere(pathname)).then(settle)
        const flaws = await flawsOf(page, visit.verbatim)
        if (!isThere(pathOf(page))) flaws.push(`leads to ${pathOf(page)}`)
        const isNotFound = await page.getByText('404 Not Found').isVisible()
        if (isNotFound !== !!visit.isNotFound) flaws.push(isNotFound ? 'is not found' : 'is found')
        if (SHOTS && !isNotFound)
          await page.screenshot({ path: `${SHOTS}/${key}.jpg`, animations: 'disabled' })
        flaws.push(...((await inspect?.(page, settle)) ?? []), ...takeFaults())
        found.push(...[...new Set(flaws)].map((flaw) => `${key} ${flaw}`))
      }
      expect(found).toEqual([])
    })
}
