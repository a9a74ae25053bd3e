/*
 * Checks the home page as a visitor and as a fan: what is drawn, what stays in place, and what
 * happens when the service refuses or is away. The feed appears only after scrolling, so most
 * tests go through toFeed before they look at it. Tests that need something in place before the
 * home loads open /404 first and go on from there.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, openBrowser } from '../browser'
import { serviceAway } from '../service'
import { drawAll } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()

// The feed is drawn once somebody comes near.
const toEvents = (page: Page) => page.getByRole('heading', { name: 'イベント情報' }).scrollIntoViewIfNeeded()
async function toFeed(page: Page) {
  await toEvents(page)
  await page.getByRole('heading', { name: 'フィード' }).waitFor()
}

test('a visitor sees news and artists; what needs an account asks to log in', async () => {
  const page = await openPage('/home')
  await page.getByRole('region', { name: 'アーティスト' }).getByRole('link', { name: '星野ひなた' }).waitFor()
  await toEvents(page)
  // A count of zero proves little on a page that is still unfinished, so the page is drawn in full
  // before the feed is looked for.
  await drawAll(page)
  expect(await page.getByRole('heading', { name: 'フィード' }).count()).toBe(0)

  await page.getByRole('button', { name: 'メニュー' }).click()
  const menu = page.getByRole('dialog', { name: 'メニュー' })
  await menu.getByRole('link', { name: '新規登録・ログイン' }).waitFor()
  expect(await menu.getByRole('link').count()).toBe(1)
  await page.keyboard.press('Escape')

  // The press must open a dialog over the home and not lead to another page, which the unchanged
  // path confirms.
  await page.getByRole('main').getByRole('link', { name: '通知' }).click()
  await page.getByRole('dialog').waitFor()
  expect(new URL(page.url()).pathname).toBe('/home')
})

test('a fan comes back from an artist to the old place, without the service', async () => {
  const page = await openAs('fan', '/home')
  await toFeed(page)
  const card = page.getByRole('link', { name: /ポストを開く/ }).nth(3)
  await card.scrollIntoViewIfNeeded()
  const place = await page.evaluate(() => scrollY)
  // The place must be far from the top, or a page that simply starts at 0 could pass for one that
  // was restored.
  expect(place).toBeGreaterThan(1000)

  await page.getByRole('navigation').last().getByRole('link', { name: '通知' }).click()
  // Once the card has left the document, finding it again after the step back means that it was
  // drawn anew. The service is cut off before that step, so the cards can only come from what the
  // app has kept.
  await card.waitFor({ state: 'detached' })
  await page.route('**/local/**', (route) => route.abort())
  expectFault('ERR_FAILED')
  await page.goBack()
  await card.waitFor()
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(place)
})

test('nothing moves while the home loads', async () => {
  const page = await openAs('fan', '/404')
  // Has to be added before the home is opened, as it runs at the start of each new document. The
  // buffered option also reports shifts from before the observer was set up.
  await page.addInitScript(() => {
    const shifts: number[] = []
    Object.assign(window, { shifts })
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) shifts.push((entry as unknown as { value: number }).value)
    }).observe({ type: 'layout-shift', buffered: true })
  })
  await page.goto('/home')
  await page.getByRole('region', { name: 'アーティスト' }).getByRole('link').first().waitFor()
  await toFeed(page)
  const shifts = await page.evaluate(() => (window as unknown as { shifts: number[] }).shifts)
  // The shifts are added up, so many small ones count as much as a large one: 0.02 and 0.02 pass,
  // 0.03 and 0.03 do not.
  expect(shifts.reduce((sum, shift) => sum + shift, 0)).toBeLessThan(0.05)

  // The rest of each row comes later, with taller cards.
  const feed = page.getByRole('heading', { name: 'フィード' })
  // Measured from the top of the document, so scrolling does not change it: a heading 200 below
  // the edge of the window at scrollY 1500 stands at 1700.
  const placeOfFeed = () => feed.evaluate((heading) => heading.getBoundingClientRect().top + scrollY)
  const place = await placeOfFeed()
  await drawAll(page)
  expect(await placeOfFeed()).toBe(place)
})

test('signing out in the settings leaves nothing of the user on the device', async () => {
  const page = await openAs('fan', '/home')
  await page.getByRole('button', { name: 'メニュー' }).click()
  await page.getByRole('dialog', { name: 'メニュー' }).getByRole('link', { name: '設定' }).click()
  await page.getByRole('button', { name: 'ログアウト' }).click()
  await page.waitForURL('**/top')
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(/authUser|あかり/)
})

test('a refused like of a post in the feed goes back and says why', async () => {
  const page = await openAs('fan', '/home')
  await toFeed(page)
  // The locator is looked up anew at each use and asks for a button that is not pressed. The last
  // reading therefore finds the same post only if its like has been taken back.
  const like = page.getByRole('button', { name: 'いいね', disabled: false, pressed: false }).first()
  const likes = async () => Number(await like.locator('xpath=following-sibling::*[1]').innerText())
  const before = await likes()
  await control('graphql/fail', { field: 'likePost', userMessage: '今は押せません' })
  await like.click()
  await page.getByText('今は押せません').waitFor()
  expect(await likes()).toBe(before)
})

test('a home that could not be fetched looks neither poor nor empty, and comes by itself', async () => {
  const page = await openAs('fan', '/404')
  await serviceAway(page)
  await page.goto('/home')
  await page.getByRole('alert').getByText('エラーが発生しました').waitFor()
  await page.getByRole('button', { name: 'メニュー' }).waitFor()
  // The anchors keep the search to a text that is just 0, so a number such as 10 does not count.
  expect(await page.getByText(/^0$|フォローすると/).count()).toBe(0)

  // No event tells the page of it.
  await page.unrouteAll()
  await toFeed(page)
  expect(await page.getByRole('alert').count()).toBe(0)
})
