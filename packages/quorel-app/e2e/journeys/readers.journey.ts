import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, expectFault, openBrowser, pathOf, phone, press } from '../browser'
import { address } from '../server'
import { askService, balanceOf, changeAnswer, loseAnswer, ordersOf, watchOperations } from '../service'

const { openAs } = openBrowser()

const android = { ...phone, userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/130.0 Mobile Safari/537.36' }
const recordKey = 'CapacitorStorage.magazineHistory'

async function openReader(id: string, options = android, record?: string) {
  const page = await openAs('fan', `/ownedItems/${id}`, options)
  if (record) await page.evaluate(([key, text]) => localStorage.setItem(key!, text!), [recordKey, record])
  await play(page)
  return page
}

async function play(page: Page) {
  await press(page, 'カードを裏返す')
  await press(page, '再生')
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const slider = (page: Page) => page.locator('input[type=range]')
const counts = (page: Page, text: string) =>
  expect.poll(() => slider(page).getAttribute('aria-valuetext')).toBe(text)

/** The page is drawn and has come to rest in the middle of the window. */
async function shows(page: Page, number: number) {
  const picture = page.locator('.swiper-slide-active').getByRole('img', { name: String(number), exact: true })
  await picture.and(page.locator('[aria-busy=false]')).waitFor()
  await expect
    .poll(async () => {
      const { x, width } = (await picture.boundingBox())!
      return Math.round(x + width / 2)
    })
    .toBe(page.viewportSize()!.width / 2)
}

async function swipe(page: Page, from: number, to: number, y = 200, lift = true) {
  const device = await page.context().newCDPSession(page)
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: from, y }] })
  for (const share of [0.1, 0.3, 0.6, 1])
    await device.send('Input.dispatchTouchEvent', {
      type: 'touchMove',
      touchPoints: [{ x: from + (to - from) * share, y }],
    })
  const release = () => device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  if (lift) await release()
  return release
}

const atPanel = (itemId: string) => JSON.stringify({ itemId, numPages: 99, activeIndex: 98, open: false })

test('a PDF from right to left turns by thirds, goes on after a reload, and needs no other host', async () => {
  const page = await openAs('fan', '/ownedItems/magazine-right', desktop)
  const requests: string[] = []
  page.context().on('request', (request) => requests.push(request.url()))
  await page.reload()
  await button(page, 'カードを裏返す').waitFor()
  expect(requests.filter((url) => /MagazinePlayer|assets\/pdf/.test(url))).toEqual([])

  await play(page)
  await shows(page, 1)
  for (const number of [2, 3, 4, 5, 6]) {
    await page.mouse.click(400, 400)
    await shows(page, number)
  }
  await page.mouse.click(900, 400)
  await shows(page, 5)
  await button(page, '閉じる').waitFor({ state: 'hidden' })
  await page.mouse.click(640, 400)
  await button(page, '閉じる').waitFor()
  await counts(page, '5 / 11')
  expect(await page.locator('canvas').count()).toBeLessThanOrEqual(3)

  await page.reload()
  await shows(page, 5)
  const viewport = () => page.locator('meta[name=viewport]').getAttribute('content')
  expect(await viewport()).toContain('maximum-scale=2.0')
  await page.mouse.click(640, 400)
  await press(page, '閉じる')
  await expect.poll(viewport).toContain('user-scalable=no')
  await page.reload()
  await play(page)
  await shows(page, 5)
  expect(requests.filter((url) => !url.includes(new URL(address).host) && url.startsWith('http'))).toEqual([])
})

test('short of points, the reader stays on its panel through a charge, and the story is paid once', async () => {
  const page = await openAs('fan', '/ownedItems/magazine-right', android)
  const hidden = (await balanceOf('fan')) - 90
  await page.route('**/local/graphql', async (route) => {
    const response = await route.fetch()
    const body = (await response.text()).replace(/(?<=[bB]alance":)\d+/g, (held) =>
      String(Number(held) - hidden),
    )
    await route.fulfill({ response, body })
  })
  await page.evaluate(
    ([key, text]) => localStorage.setItem(key!, text!),
    [recordKey, atPanel('magazine-right')],
  )
  await page.reload()
  await play(page)
  await page.getByText('保有ポイント：90').waitFor()
  await button(page, /で次の話を購入/).click()
  await page.getByText('¥550', { exact: true }).click()
  await press(page, '購入する')
  await press(page, 'OK')
  await button(page, 'OK').waitFor({ state: 'detached' })
  await page.keyboard.press('Escape')
  await page.getByText('保有ポイント：590').waitFor()
  await page.unrouteAll({ behavior: 'wait' })

  const before = await balanceOf('fan')
  const sent = watchOperations(page)
  const entries = await page.evaluate(() => history.length)
  await button(page, /で次の話を購入/).click()
  await loseAnswer('purchaseItemImmediately')
  await doublePress(button(page, /100\s*で購入/))
  await page.getByText('結果を確認できませんでした。').waitFor()
  expect(sent.count('PurchaseItemImmediately')).toBe(1)
  await button(page, /100\s*で購入/).click()
  await page.waitForURL('**/ownedItems/magazine-points')
  await shows(page, 1)
  expect([await balanceOf('fan'), await page.evaluate(() => history.length)]).toEqual([before - 100, entries])
})

test('a refused story says why and leaves the reader; the bar gets one for cash', async () => {
  const page = await openReader('magazine-left', android, atPanel('magazine-left'))
  await button(page, /で次の話を購入/).click()
  await button(page, /100\s*で購入/).click()
  await page.getByText('メンバーシップ限定のアイテムです').waitFor()
  expect(pathOf(page)).toBe('/ownedItems/magazine-left')
  await press(page, 'キャンセル')

  await press(page, '前へ')
  await button(page, /¥ 1,200\s*で購入/).waitFor()
  await askService(
    'kuma_bakery',
    'mutation { artistUpdateItem(id: "magazine-cash", inputs: { price: 1300 }) { id } }',
  )
  await button(page, /¥ 1,200\s*で購入/).click()
  await page.getByText('価格が変わりました').waitFor()
  await button(page, /¥ 1,300\s*で購入/).click()
  await page.waitForURL('**/ownedItems/magazine-cash')
  expect((await ordersOf('fan'))[0]).toMatchObject({
    totalAmount: 1300,
    items: [{ itemId: 'magazine-cash' }],
  })
})

test('a story beyond the first of a long series has its neighbours', async () => {
  type Answer = { portfolio: { item: { collection: { collectionItems: { edges: object[] } } } } }
  const page = await openAs('fan', '/robots.txt', android)
  await changeAnswer<Answer>(page, 'portfolio', ({ portfolio }) =>
    portfolio.item.collection.collectionItems.edges.splice(3),
  )
  await page.goto('/ownedItems/magazine-left')
  await play(page)
  await shows(page, 1)
  await page.touchscreen.tap(195, 400)
  await press(page, '次へ')
  await button(page, /で購入/).waitFor()
})

test('a manga turns by swipe, tap and slider, upright and sideways, and leads to the next one', async () => {
  const page = await openReader('manga-short')
  await shows(page, 1)
  await swipe(page, 40, 360)
  await shows(page, 2)
  await page.touchscreen.tap(50, 400)
  await shows(page, 3)
  await slider(page).press('ArrowLeft')
  await shows(page, 4)

  await page.setViewportSize({ width: 844, height: 390 })
  await shows(page, 3)
  await swipe(page, 150, 700)
  await shows(page, 4)
  await slider(page).press('Home')
  await shows(page, 12)
  await page.touchscreen.tap(150, 200)
  await press(page, '次の話を読む')
  await page.waitForURL('**/ownedItems/manga-long')
  await page.setViewportSize(phone.viewport!)
  await shows(page, 1)

  // A long book follows only when the finger lifts.
  const { y, height } = (await slider(page).boundingBox())!
  const lift = await swipe(page, 360, 5, y + height / 2, false)
  await counts(page, '150 / 150')
  await shows(page, 1)
  await lift()
  await shows(page, 150)
})

test('a protected magazine shows each page by swipe and slider, and none without a licence', async () => {
  const page = await openReader('magazine-protected')
  const second = () =>
    page
      .locator('video')
      .evaluate((video: HTMLVideoElement) => video.paused && !video.seeking && video.currentTime)
  const restsOn = async (number: number, position = 2 * number + 1) => {
    await expect.poll(second).toBeGreaterThanOrEqual(position)
    await counts(page, `${number} / 10`)
  }
  for (let number = 1; number < 10; number += 1) {
    await restsOn(number)
    await swipe(page, 300, 100)
  }
  await restsOn(10, 22)
  await swipe(page, 100, 300)
  await expect.poll(second).toBe(21)
  for (let number = 9; number > 0; number -= 1) {
    await slider(page).press('ArrowLeft')
    await expect.poll(second).toBe(2 * number + 1)
    await counts(page, `${number} / 10`)
  }

  await press(page, '閉じる')
  expectFault('403')
  expectFault('useDRMPlayer')
  await control('functions/refuseLicence')
  // The card still shows its back.
  await press(page, '再生')
  await page.getByRole('alert').waitFor()
  expect(await page.locator('video').getAttribute('src')).toBeNull()
  await press(page, '閉じる')
  await button(page, 'カードを裏返す').waitFor()
})

test('a broken PDF can be closed, and a damaged record reads as empty', async () => {
  expectFault('MagazinePlayerOnLoadError')
  const broken = await openReader('magazine-broken')
  await broken.getByRole('alert').waitFor()
  await press(broken, '閉じる')
  await button(broken, 'カードを裏返す').waitFor()

  const page = await openReader('magazine-vertical', android, '{"itemId":')
  await shows(page, 1)
  await counts(page, '1 / 10')
  expect(await page.locator('nav').count()).toBe(0)
})
