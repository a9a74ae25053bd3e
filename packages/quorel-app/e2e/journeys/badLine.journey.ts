import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { otherArtistUids } from '../../../local-services/accounts.ts'
import { control, moveTo, openBrowser, pathOf, phone, press } from '../browser'
import { failFile } from '../server'
import { ageToken } from '../steps/accounts'
import { button, drawAll, follow, see } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()

const noLine = 'ネットワークエラーが発生しました。'
const services = /\/(local\/(graphql|search)|identitytoolkit|securetoken)/
const identityService = /\/(identitytoolkit|securetoken)/

/** Notices a reload: it would forget the mark. */
const mark = (page: Page) => page.evaluate(() => void Object.assign(window, { isMarked: true }))
const isMarked = (page: Page) => page.evaluate(() => 'isMarked' in window)

test.each<[string, RegExp, (route: Route) => unknown]>([
  ['without a line', services, (route) => route.abort()],
  ['on a line that never answers', services, () => {}],
  [
    'while the identity service is away for hours',
    identityService,
    (route) => route.fulfill({ status: 503, json: { error: { code: 503, message: 'UNAVAILABLE' } } }),
  ],
])(
  'a fan who starts %s has the ticket and every tab, and fresh figures afterwards',
  async (name, where, fail) => {
    const page = await openAs('fan', '/ownedItems/ticket-pair')
    await see(page, 'A-2')
    await page.waitForFunction(() => JSON.stringify(localStorage).includes('ticket-pair-serial-1'))
    await ageToken(page)
    for (const fault of ['ERR_FAILED', 'Failed to fetch', '503']) expectFault(fault)
    // What hangs when the line comes back hangs for ever.
    await page.route('**/nothing', () => {})
    await page.route(where, fail)
    await page.goto('/ownedItems/ticket-pair')
    await mark(page)

    await press(page, 'チケットを表示する')
    await see(page, '2/2枚選択中')
    await moveTo(page, '/home')
    const tabs = page.getByRole('navigation')
    for (const tab of ['検索', 'イベント', 'マイページ', 'ホーム', '通知']) {
      await follow(tabs, tab)
      await tabs.locator('[aria-current=page]', { hasText: tab }).waitFor()
    }
    expect(pathOf(page)).toBe('/notifications')

    await control('graphql/notify', { title: name })
    await page.unroute(where, fail)
    await page.evaluate(() => dispatchEvent(new Event('online')))
    await see(page, name)
    expect(await isMarked(page)).toBe(true)
  },
)

test('a protected film plays with the next line, though the start without one brought no token', async () => {
  const path = '/ownedItems/media-video-protected'
  const page = await openAs('fan', path)
  await page.waitForFunction(() => JSON.stringify(localStorage).includes('media-video-protected'))
  await ageToken(page)
  expectFault('ERR_FAILED')
  await page.route(services, (route) => route.abort())
  await page.goto(path)
  await see(page, noLine)
  await press(page, 'カードを裏返す')
  await button(page.locator('[data-face=back]'), '再生').click()
  await page.unroute(services)
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.3)
})

test('a page whose code cannot be had leaves the old one as it is, and opens with the next line', async () => {
  const page = await openPage('/login')
  await page.getByLabel('メールアドレス').fill('typed@example.com')
  await mark(page)
  for (const fault of ['ERR_INTERNET_DISCONNECTED', 'Failed to fetch']) expectFault(fault)
  await page.context().setOffline(true)
  await follow(page, 'パスワードをお忘れの方はこちら')
  await see(page, noLine)
  expect(await page.getByLabel('メールアドレス').inputValue()).toBe('typed@example.com')
  await page.context().setOffline(false)
  await see(page, 'パスワード再発行')
  expect(await isMarked(page)).toBe(true)
})

test('a host that is too busy for a page’s code leaves the old one as it is, and opens the next one once it answers', async () => {
  const page = await openPage('/login')
  await page.getByLabel('メールアドレス').fill('typed@example.com')
  await mark(page)
  expectFault('503')
  const fault = failFile('/PasswordResetSendPage.')
  await follow(page, 'パスワードをお忘れの方はこちら')
  await see(page, noLine)
  expect(await page.getByLabel('メールアドレス').inputValue()).toBe('typed@example.com')
  fault.times = 0
  await see(page, 'パスワード再発行')
  expect(await isMarked(page)).toBe(true)
})

test('the list of all pages opens them once it can be had', async () => {
  const page = await openPage('/top')
  await mark(page)
  expectFault('503')
  const fault = failFile('/pages.')
  await follow(page, '新しくはじめる')
  await see(page, noLine)
  fault.times = 0
  await page.getByLabel('ニックネーム').waitFor()
  expect(await isMarked(page)).toBe(true)
})

test('a page that fails though its file has come opens all the same, and what was typed stays', async () => {
  for (const fault of ['ERR_FAILED', 'Failed to fetch']) expectFault(fault)
  const page = await openPage('/login')
  await page.getByLabel('メールアドレス').fill('typed@example.com')
  let hasFailed = false
  await page.route('**/assets/PasswordResetSendPage*.js', (route) => {
    if (hasFailed || route.request().resourceType() !== 'script') return route.fallback()
    hasFailed = true
    return route.abort()
  })
  await follow(page, 'パスワードをお忘れの方はこちら')
  await see(page, 'パスワード再発行')
  expect(hasFailed).toBe(true)
  await page.goBack()
  await expect.poll(() => page.getByLabel('メールアドレス').inputValue()).toBe('typed@example.com')
})

test('whoever goes back from a first page whose code cannot be had finds the page before', async () => {
  const page = await openPage('/login')
  await follow(page, 'パスワードをお忘れの方はこちら')
  await see(page, 'パスワード再発行')
  expectFault('503')
  const lost = /assets\/PasswordResetSendPage/
  await page.route(lost, (route) => route.fulfill({ status: 503 }))
  const asked = page.waitForResponse(lost)
  await page.reload({ waitUntil: 'commit' })
  await asked
  await page.goBack()
  await page.getByLabel('メールアドレス').waitFor()
  await button(page, 'ログイン').waitFor()
})

test('a first load that is cut says why, and goes on with the next line', async () => {
  const page = await openPage('/robots.txt')
  await page.evaluate(() => localStorage.setItem('CapacitorStorage.lang', 'en-US'))
  for (const fault of ['ERR_FAILED', 'Failed to fetch']) expectFault(fault)
  const lost = /assets\/.*\.js/
  await page.route(lost, (route) => route.abort())
  await page.goto('/login')
  await see(page, 'A network error has occurred.')
  await page.unroute(lost)
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await see(page, 'Login')
})

test('whoever reads English does so from the start, though the texts fail at first', async () => {
  const page = await openPage('/robots.txt')
  await page.evaluate(() => localStorage.setItem('CapacitorStorage.lang', 'en-US'))
  expectFault('503')
  const fault = failFile('/assets/en.', 503, 1)
  await page.goto('/login')
  await see(page, 'Login')
  expect(fault.asked).toBe(1)
})

test('a sign-out without a line leaves nothing of the user in another window, which follows with the line', async () => {
  const page = await openAs('fan', '/setting')
  const other = await page.context().newPage()
  await other.goto('/wallet')
  await see(other, 'ポイント残高')
  await mark(other)
  for (const fault of ['ERR_INTERNET_DISCONNECTED', 'Failed to fetch']) expectFault(fault)
  await page.context().setOffline(true)
  await page.getByText('ログアウト').click()
  await other.getByText('ポイント残高').waitFor({ state: 'detached' })
  expect(await isMarked(other)).toBe(true)
  await page.context().setOffline(false)
  await expect.poll(() => isMarked(other).catch(() => true)).toBe(false)
})

test('pictures that failed are there once there is a line again', async () => {
  const page = await openAs('fan', '/home')
  const count = (isThere: boolean) =>
    page.evaluate(
      (wanted) =>
        [...document.images].filter(
          ({ src, complete, naturalWidth }) => /pictures/.test(src) && complete && wanted === !!naturalWidth,
        ).length,
      isThere,
    )
  const away = (route: Route) => route.abort()
  expectFault('ERR_FAILED')
  await page.route('**/local/pictures/**', away)
  await page.route(/\.(webp|png|jpe?g)/, away)
  await page.goto('/artist')
  await see(page, 'NEON PARADE')
  await drawAll(page)
  expect(await count(true)).toBe(0)
  await page.unrouteAll()
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await expect.poll(() => count(true)).toBeGreaterThan(0)
  await expect.poll(() => count(false)).toBe(0)
})

test('colours that could not be had at the start come with the line', async () => {
  const page = await openPage('/robots.txt')
  expectFault('ERR_FAILED')
  await page.route('**/theme.json', (route) => route.abort())
  await page.goto(`/artists/${otherArtistUids.neon_parade}/home`)
  const colour = () =>
    button(page, 'フォロー').evaluate((element) => getComputedStyle(element).backgroundColor)
  const plain = await colour()
  await page.unroute('**/theme.json')
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await expect.poll(colour).not.toBe(plain)
})

test('code that ends with its document is not taken for lost', async () => {
  const page = await openPage('/login', phone)
  expectFault('ERR_FAILED')
  let cut = () => {}
  const isCut = new Promise<void>((resolve) => {
    cut = resolve
  })
  await page.route('**/assets/PasswordResetSend*.js', async (route) => {
    await isCut
    await route.abort()
  })
  await page.route('**/top', async (route) => {
    cut()
    await new Promise((resolve) => setTimeout(resolve, 500))
    await route.continue()
  })
  await follow(page, 'パスワードをお忘れの方はこちら')
  await page.goto('/top')
  await see(page, '新しくはじめる')
  expect(pathOf(page)).toBe('/top')
})
