import type { Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { login, moveTo, openBrowser } from '../browser'
import { serveBuild } from '../serveBuild'
import { askService } from '../service'
import { fromSideMenu } from '../steps/page'

const { openPage } = openBrowser()

const heading = (page: Page, text: string) => page.getByRole('heading', { name: text, exact: true }).waitFor()
const pathOf = (page: Page) => page.url().replace(/^https?:\/\/[^/]*/, '')

test('the bare address leads to the first page and leaves nothing behind', async () => {
  const page = await openPage('/')
  await page.waitForURL('**/top')
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('a visitor is asked to sign in and keeps the way back', async () => {
  const page = await openPage('/wallet?x=1')
  await page.waitForURL('**/login?redirectUri=%2Fwallet')
})

test('the back button of a page opened directly leads to the artist, once', async () => {
  const page = await openPage('/artists/a1/ranking')
  await page.getByRole('button', { name: '戻る' }).click()
  await page.waitForURL('**/artists/a1/home')
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('the back button leads to the page before, also for a visitor from another site', async () => {
  const page = await openPage('/robots.txt')
  await page.goto('/officialInformation', { referer: 'https://other.example/' })
  await page.locator('a[href="/officialInformation/notice-4"]').click()
  await page.waitForURL('**/notice-4')
  const entries = await page.evaluate(() => history.length)
  await page.getByRole('button', { name: '戻る' }).click()
  await page.waitForURL('**/officialInformation')
  // Not a new page in place of the one that was left.
  await page.goForward()
  await page.waitForURL('**/notice-4')
  expect(await page.evaluate(() => history.length)).toBe(entries)
})

test('a short link leads on and leaves nothing behind', async () => {
  const query =
    'mutation { createShortLink(redirectUrl: "https://link.example/officialInformation?x=1") { id } }'
  const data = await askService<{ createShortLink: { id: string } }>(null, query)
  const page = await openPage(`/zoravit/${data.createShortLink.id}`)
  await page.waitForURL((url) => url.pathname + url.search === '/officialInformation')
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

describe('a tenant for phones only, on the web', () => {
  const served = serveBuild({ QUOREL_TENANT: 'varno', QUOREL_ENVIRONMENT: 'production' })

  test('an artist comes from a console page through the sign-in and back', async () => {
    const page = await openPage(`${served.address}/console/items?x=1`)
    await heading(page, 'ログイン')
    expect(pathOf(page)).toBe('/login?redirectUri=%2Fconsole%2Fitems')

    const seen = await page.evaluateHandle(() => {
      const texts: string[] = []
      const note = () => texts.push(document.querySelector('#root')?.textContent ?? '')
      new MutationObserver(note).observe(document.body, { childList: true, subtree: true })
      return texts
    })
    await login(page, 'artist@example.com')
    await heading(page, 'アイテム一覧')
    expect(pathOf(page)).toBe('/console/items')
    const afterLogin = (await seen.jsonValue()).filter((text) => !text.includes('ログイン'))
    expect(afterLogin.filter((text) => text && !text.includes('アイテム一覧'))).toEqual([])

    await expect.poll(() => page.evaluate(() => [scrollTo(0, 1200), scrollY][1])).toBe(1200)
    await fromSideMenu(page, 'ポスト')
    await page.locator('.MuiCard-root').nth(5).waitFor()
    expect(await page.evaluate(() => window.scrollY)).toBe(0)
    await page.goBack()
    await page.waitForFunction(() => window.scrollY === 1200)

    // Within the application the fans' pages are open to an artist; a start leads to the console.
    await moveTo(page, '/home')
    await page.locator('a[href^="/artists/"]').first().waitFor()
    await page.goto(`${served.address}/home`)
    await page.waitForURL('**/console/dashboard')
    await page.goBack()
    await page.locator('a[href^="/artists/"]').first().waitFor()
    expect(pathOf(page)).toBe('/home')
  })

  test('a fan is shown the way to the phone application on every path', async () => {
    const page = await openPage(`${served.address}/login`)
    await heading(page, 'ログイン')
    await login(page, 'fan@example.com')
    for (const path of ['', '/login', '/home', '/console/items']) {
      if (path) await page.goto(served.address + path)
      await page.getByText('アプリで内容を確認することができます。').waitFor()
    }
  })
})
