/*
 * Drives a browser through a store's collections and an event's pages, as a guest and as a
 * signed-in fan, and checks what the screen shows against the requests the page sent. The tests
 * share one opener and a few small locators. Long lists are loaded by scrolling to the bottom
 * until an exact number of rows is there. Coming back from a detail page is then checked without
 * scrolling, so a list that had lost its rows would fail.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, openBrowser, pathOf, phone, press } from '../browser'
import { slowAnswer, watchOperations } from '../service'
import { drawAll } from '../steps/page'

const { openPage, openAs } = openBrowser()

/**
 * The name is filled up with zeros to 28 characters: 7 letters and 21 zeros here.
 */
const store = `/artists/${'kanzaki'.padEnd(28, '0')}/store`
const cards = (page: Page) => page.getByRole('link', { name: /フェスカード/ })
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click()
const scrollTop = (page: Page) => page.evaluate(() => Math.round(scrollY))

/**
 * Loads a list that grows at its end and stops at exactly this many rows. A list that goes past
 * the count fails as well, so the number also guards against surplus rows.
 */
async function scrollUntil(page: Page, rows: Locator, count: number) {
  await expect
    .poll(async () => {
      // Scrolls again at each try, because the document grows with the rows that have just arrived
      // and its old bottom is no longer the end.
      await page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight))
      return rows.count()
    })
    .toBe(count)
}

test('a visitor pages through a label of a collection, and comes back to the same place', async () => {
  const page = await openPage(store)
  const sent = watchOperations(page)
  await page.locator(`a[href="${store}/collections"]`).click()
  await page.waitForURL('**/store/collections')
  await page.getByRole('link', { name: /FORM FES 公式グッズ/ }).click()
  await cards(page).first().waitFor()
  await drawAll(page)
  // A count does not wait, so an absence tells something only after the first card has been waited
  // for.
  expect(await page.getByText('フェスカード No.3', { exact: true }).count()).toBe(0)

  const second = await slowAnswer(page, 'StoreCollectionDetailsForGuest')
  await tab(page, 'DAY 2')
  // While the answer is held back, the heading must stay and the cards of the former label must be
  // gone already.
  await second.asked
  await page.getByRole('heading', { name: 'FORM FES 公式グッズ' }).waitFor()
  expect(await cards(page).count()).toBe(0)
  second.release()
  await scrollUntil(page, cards(page), 25)
  // The guest has an operation of its own. With a limit of 12, the 25 cards take three requests
  // (12, 12 and 1), and the last three sent must all name the new label.
  expect(sent.count('StoreCollectionDetails')).toBe(0)
  const label = { collectionItemsLabel: 'DAY 2', collectionItemsFirstLabel: false, pageInput: { limit: 12 } }
  expect(sent.variablesOf('StoreCollectionDetailsForGuest').slice(-3)).toMatchObject([label, label, label])

  // Scrolls before the position is read, so that the click need not move the page and spoil the
  // figure.
  await cards(page).last().scrollIntoViewIfNeeded()
  const place = await scrollTop(page)
  await cards(page).last().click()
  await page.getByRole('heading', { name: 'フェスカード No.50' }).first().waitFor()
  expect(pathOf(page)).toBe(`${store}/items/festival-goods-item-50`)
  await page.goBack()
  // The cards come first: until they are back, the page may be too short to hold the old position.
  await expect.poll(() => cards(page).count()).toBe(25)
  await expect.poll(() => scrollTop(page)).toBe(place)
})

test('the list of collections goes on, and an empty one says so', async () => {
  const page = await openAs('fan', `${store}/collections`)
  await scrollUntil(page, page.getByRole('link', { name: /ブース10/ }), 1)
  await page.getByRole('link', { name: /追加グッズ/ }).click()
  await page.getByText('商品情報はありません。').waitFor()
  expect(await page.getByRole('tab').count()).toBe(0)
})

test('a fan finds an event, its map, its pre-sales and its goods', async () => {
  const here = { permissions: ['geolocation'], geolocation: { latitude: 35.67, longitude: 139.7 } }
  const page = await openAs('fan', '/events', { ...phone, ...here })
  const festival = page.locator('a[href="/events/festival"]')
  await scrollUntil(page, festival, 1)
  // Wraps the two location methods so that a call leaves a mark on the body. The wrapper lives in
  // this document, so the event has to be opened through the link; a full load would drop it.
  // Binding is needed because the browser's methods refuse to run without their own object.
  await page.evaluate(() => {
    for (const method of ['getCurrentPosition', 'watchPosition'] as const) {
      const original = navigator.geolocation[method].bind(navigator.geolocation)
      navigator.geolocation[method] = (...given) => {
        document.body.dataset.located = 'true'
        return original(...given) as number
      }
    }
  })
  await festival.click()

  const banners = page.getByRole('link', { name: /バナー/ })
  await banners.first().waitFor()
  // Compares the whole list in its order: the first address ends with the fan's id, the second
  // leads to the store.
  expect(await banners.evaluateAll((links) => links.map((link) => link.getAttribute('href')))).toEqual([
    expect.stringMatching(/\?user=fan0+$/),
    store,
  ])
  // The location is not asked for until the venue is pressed.
  expect(await page.locator('[data-located]').count()).toBe(0)
  await page.getByRole('button', { name: /海辺ギャラリー/ }).click()
  await page.locator('[data-located]').waitFor()
  await press(page, '閉じる')

  const sales = page.locator('a[href^="/preSales/"]')
  const collections = page.locator('a[href^="/events/festival/collections/"]')
  await scrollUntil(page, sales, 12)
  await tab(page, '販売中のストア')
  await scrollUntil(page, collections, 12)
  await tab(page, '先行販売チケット')
  // Back on the first tab, its 12 rows must be there without a new scroll.
  await expect.poll(() => sales.count()).toBe(12)
  // Exactly one sale offers resale, and that one is sold out.
  expect(await sales.filter({ hasText: 'リセールあり' }).allTextContents()).toEqual([
    expect.stringContaining('売り切れ'),
  ])
  await sales.first().click()
  await page.waitForURL('**/preSales/festival-sale-1/lottery')
  await page.goBack()

  await tab(page, '販売中のストア')
  await expect.poll(() => collections.count()).toBe(12)
  await collections.last().click()
  // Waiting on a locator fails if it matches several links, so this also says that the last
  // collection has a single card.
  await cards(page).waitFor()
  await press(page, '閉じる')
  await expect.poll(() => collections.count()).toBe(12)
})

test('at an event a visitor sees no hidden item, no other label’s items, and can share', async () => {
  const path = '/events/festival/collections/festival-goods'
  const page = await openPage(path, { ...phone, permissions: ['clipboard-read', 'clipboard-write'] })
  await scrollUntil(page, cards(page), 24)
  expect(await page.getByText('フェスカード No.3', { exact: true }).count()).toBe(0)

  await press(page, 'シェア')
  await page.getByText('リンクをコピーしました').waitFor()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain(path)

  // A list asks again by itself, so the failure must last.
  await control('graphql/fail', { field: 'collection', times: 100, userMessage: '混み合っています' })
  await tab(page, 'DAY 2')
  await page.getByText('混み合っています').waitFor()
  // The cards of the first label must not stay under a label that could not be loaded.
  expect(await page.getByText('フェスカード No.1', { exact: true }).count()).toBe(0)

  // This test opened the collection by its address and has not been on the event's page, yet
  // closing leads there.
  await page.getByRole('button', { name: '閉じる' }).first().click()
  await page.waitForURL('**/events/festival')
})
