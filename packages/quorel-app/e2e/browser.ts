import { type BrowserContextOptions, chromium, type Locator, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { findBrowser } from '../../../scripts/browser.mjs'
import { address } from './server'
import { type AccountName, type Session, signedIn } from './signedIn'

type WindowOptions = BrowserContextOptions & { session?: Session }

export const phone: WindowOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: 'ja-JP',
  timezoneId: 'Asia/Tokyo',
}
export const desktop: WindowOptions = {
  ...phone,
  viewport: { width: 1280, height: 800 },
  hasTouch: false,
}

/** Sets a switch of the local services, such as `control('identity/refuseNext', { message })`. */
export async function control<Answer>(name: string, input: object = {}): Promise<Answer> {
  const response = await fetch(`${address}/local/control/${name}`, {
    method: 'POST',
    body: JSON.stringify(input),
  })
  expect(response.ok, `switch ${name}`).toBe(true)
  return response.json() as Promise<Answer>
}

/** Fills in the address and the password of the form on the page, and sends it. */
export async function login(page: Page, email = 'fan@example.com', password = 'password1') {
  await page.getByLabel('メールアドレス').fill(email)
  await page.getByLabel('パスワード', { exact: true }).fill(password)
  await page.keyboard.press('Enter')
}

export async function enterCard(page: Page, number: string, expiry = '1230') {
  await page.getByLabel('カード番号').fill(number)
  await page.getByLabel('カード名義人').fill('HANA SATO')
  await page.getByLabel('セキュリティコード').fill('987')
  await page.getByLabel('有効期限').fill(expiry)
  await press(page, '登録')
}

export const pathOf = (page: Page) => new URL(page.url()).pathname

/** Goes to a path within the running application, which keeps what it has stored. */
export const moveTo = (page: Page, path: string) =>
  page.evaluate((to) => {
    history.pushState({ key: String(Math.random()) }, '', to)
    dispatchEvent(new PopStateEvent('popstate'))
  }, path)

/** As on a busy phone: the page hears late of every step back that it asks for. */
export const delaySteps = (page: Page, delay: number) =>
  page.evaluate((ms) => {
    const go = history.go.bind(history)
    history.go = (entries) => void setTimeout(go, ms, entries)
    history.back = () => history.go(-1)
  }, delay)

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Two presses, of which the second comes before anything is drawn. */
export async function doublePress(button: Locator) {
  await button.click({ trial: true })
  await button.evaluate((element: HTMLElement) => {
    element.click()
    element.click()
  })
}

// A window lives for seconds: too short to earn back optimised code or further threads.
const thriftyScripts = '--js-flags=--no-opt --no-maglev --single-threaded-gc'

let expected: string[] = []

/** Allows errors on the console that hold this text, until the journey ends. */
export const expectFault = (part: string) => expected.push(part)

/** What is on its way when a page's last route is taken off may never be answered in Chromium 111: one stays. */
function keepRouting(page: Page) {
  const route = page.route.bind(page)
  page.route = async (...given) => {
    await page.context().route('**/nothing', () => {})
    return route(...given)
  }
}

/**
 * One browser for the journeys of a file; every page that it opens is a window of its own visitor.
 * An error or a warning on the console fails the journey unless it is expected.
 */
export function openBrowser(args: string[] = []) {
  let browser: Awaited<ReturnType<typeof chromium.launch>>
  let faults: string[] = []

  beforeAll(async () => {
    browser = await chromium.launch({
      executablePath: findBrowser(),
      args: [thriftyScripts, ...args],
    })
  })
  afterAll(() => browser.close())
  afterEach(async () => {
    const contexts = browser.contexts()
    const pages = contexts.flatMap((context) => context.pages())
    // Routes taken off an open page would let through what they still hold.
    await Promise.all(pages.map((page) => page.close()))
    // What they have on its way fails with the window, which is no fault of the next journey.
    await Promise.allSettled(pages.map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })))
    await Promise.all(contexts.map((context) => context.close()))
    const unexpected = faults.filter((fault) => !expected.some((part) => fault.includes(part)))
    faults = []
    expected = []
    expect(unexpected, 'faults on the console').toEqual([])
  })

  async function openPage(path = '/', { session, ...options }: WindowOptions = phone): Promise<Page> {
    const page = await (await browser.newContext({ baseURL: address, ...options })).newPage()
    if (Number.parseInt(browser.version(), 10) < 120) keepRouting(page)
    page.setDefaultTimeout(60_000)
    // The browser starts to hand over its file dialogs a moment after the first listener.
    page.on('filechooser', () => {})
    page.on('pageerror', (error) => faults.push(String(error.stack ?? error)))
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type()))
        faults.push(`${message.text()} (${message.location().url})`)
    })
    // `storageState` would start a process of its own for this.
    const signIn =
      session && (await page.addInitScript(({ key, user }) => localStorage.setItem(key, user), session))
    await page.goto(path)
    await signIn?.dispose()
    return page
  }

  const openAs = async (account: AccountName, path = '/', options = phone) =>
    openPage(path, { ...options, ...(await signedIn(account)) })

  return { openPage, openAs, expectFault }
}
