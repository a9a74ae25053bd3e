/*
 * Plays draws in a browser as a fan, a guest and a newcomer, and compares the screen with the
 * points and tickets the service holds. A draw takes two steps, the button and the confirmation;
 * it may pass through a film or a swipe and ends on a result page with its own address. Tests read
 * the balance before they act, so that later figures can be given as differences. Answers are
 * delayed, lost or altered on purpose to show that one decision is paid for once. Such a hook has
 * to be set before the press that causes the request.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, moveTo, openBrowser, pathOf, phone, press } from '../browser'
import {
  askService,
  balanceOf,
  changeAnswer,
  loseAnswer,
  serviceAway,
  slowAnswer,
  watchOperations,
} from '../service'
import { button, closed, see } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()

const hinata = `/artists/${'artist'.padEnd(28, '0')}`
const gacha = (number: number) => `${hinata}/gachas/hinata-gacha-${number}`
const resultPath = /\/completed\//

/**
 * The anchor keeps a number from matching the tail of a longer one, as 1回引く would within 11回引く.
 * The end stays open for whatever else the label says.
 */
const drawButton = (page: Page, count: number) =>
  page.getByRole('button', { name: new RegExp(`^${count}回引く`) })
/**
 * Figures are shown with separators, so 1200 is looked for as 1,200. The exact match keeps 300
 * from being found in 1,300.
 */
const headerShows = (page: Page, figure: number) =>
  page.locator('header').getByText(figure.toLocaleString('en'), { exact: true }).waitFor()

async function ticketsOfFan() {
  const query = '{ user { held: gachaTicket(id: "any") { available } } }'
  return (await askService<{ user: { held: { available: number } } }>('fan', query)).user.held.available
}

/**
 * Returns right after the confirmation without waiting for a result, so that callers can step in
 * during the roll or the film.
 */
async function draw(page: Page, count = 1) {
  await drawButton(page, count).click()
  await press(page, '引く')
}

/**
 * Drags across x = 195, half of the way on either side; a negative figure goes left. With 130 the
 * pointer runs from 130 to 260. The steps in between give the page moves to follow, not one jump.
 */
async function drag(page: Page, pixels: number) {
  await page.mouse.move(195 - pixels / 2, 120)
  await page.mouse.down()
  await page.mouse.move(195 + pixels / 2, 120, { steps: 4 })
  await page.mouse.up()
}

test('one draw with points: asked, paid once, filmed, owned, and drawn again', async () => {
  const before = await balanceOf('fan')
  await control('graphql/prizes', { itemIds: ['hinata-collection-3-item-1'] })
  const page = await openAs('fan', gacha(2))
  const sent = watchOperations(page)
  await drawButton(page, 1).click()
  await page.getByText('ポイントを300P消費し').waitFor()
  // Two quick presses on the confirmation must still cost 300 points once.
  await doublePress(button(page, '引く'))
  await page.waitForURL(resultPath)
  await headerShows(page, before - 300)
  const first = pathOf(page)

  const title = await page.getByRole('heading', { level: 2 }).innerText()
  await press(page, title)
  await page.getByRole('presentation').getByText(title).first().waitFor()
  await page.keyboard.press('Escape')

  await press(page, 'もう一度回す')
  await press(page, '引く')
  // The page is on a result already, so waiting for that pattern would end at once; the path has
  // to differ from the first.
  await page.waitForURL((url) => url.pathname !== first)
  await headerShows(page, before - 600)
  // Loading a result again shows it without drawing again.
  await page.reload()
  await button(page, 'もう一度回す').waitFor()
  // Each draw has left one entry in the history: back from the second result comes the first, then
  // the gacha itself.
  await page.goBack()
  expect(pathOf(page)).toBe(first)
  await page.goBack()
  await drawButton(page, 1).waitFor()
  await headerShows(page, before - 600)
  // Counts over the whole journey: the double press, the reload and the steps back have added no
  // roll to the two that were meant.
  expect(sent.count('RollGacha')).toBe(2)
  expect(await balanceOf('fan')).toBe(before - 600)
})

/** A finger goes on tapping here, whatever comes to lie under it, until this text is there and a little longer. */
async function tapOnUntil(what: Locator, text: string) {
  const { x, y, width, height } = (await what.boundingBox())!
  const place = { clientX: x + width / 2, clientY: y + height / 2 }
  // The loop runs inside the page, so no round trip to the test lies between two taps.
  await what.page().evaluate(
    async ({ place, text }) => {
      const touch = { ...place, bubbles: true, pointerType: 'touch' }
      // Counts down only in rounds where the text is there, which makes five taps at 10 ms
      // intervals from its appearance on. Without the text the loop does not end by itself.
      for (let more = 5; more; more -= Number(document.body.textContent.includes(text))) {
        const under = document.elementFromPoint(place.clientX, place.clientY) as HTMLElement
        under.dispatchEvent(new PointerEvent('pointerdown', touch))
        under.click()
        await new Promise((resolve) => setTimeout(resolve, 10))
      }
    },
    { place, text },
  )
}

test('who taps on before the question, or its new price, can be read draws nothing', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', '/wallet')
  // The handler below reads this flag at each answer, so the test can switch between the old and
  // the real price while the page stays open.
  let isStale = false
  type Gachas = { gachas: { edges: { node: { price: number | null } }[] } }
  await changeAnswer<Gachas>(page, 'GachaDetail', ({ gachas: { edges } }) => {
    for (const { node } of edges) if (isStale && node.price === 300) node.price = 200
  })
  await page.goto(gacha(2))
  const question = 'ポイントを300P消費し'
  // A trial click checks that the button can be pressed without pressing it, so the taps start on
  // a button that is ready.
  await drawButton(page, 1).click({ trial: true })
  await tapOnUntil(drawButton(page, 1), question)
  await press(page, '閉じる')
  await closed(page)
  expect(await balanceOf('fan')).toBe(before)

  // The page now loads with 200 in place of 300 and asks its question with that figure.
  isStale = true
  await page.reload()
  await drawButton(page, 1).click()
  await see(page, 'ポイントを200P消費し')
  // From here on the real price comes through. Confirming 200 must lead to a new question with
  // 300, and the taps that still land on it must not count as a yes.
  isStale = false
  await tapOnUntil(button(page, '引く'), question)
  await press(page, '閉じる')
  await closed(page)
  expect(await balanceOf('fan')).toBe(before)
})

test('ten draws with tickets: canvas, reveal with a close-up, and Skip ends everything', async () => {
  const before = await ticketsOfFan()
  const rares = ['mizuki-collection-2-item-7', 'mizuki-collection-2-item-8']
  await control('graphql/prizes', { itemIds: rares })
  const page = await openAs('fan', `/artists/${'mizuki'.padEnd(28, '0')}/gachas/mizuki-gacha-1`)
  // Puts the page's timers under the test's control, which the seconds skipped further down depend
  // on.
  await page.clock.install()
  await drawButton(page, 10).click()
  await page.getByText('ガチャチケットを10枚消費し').waitFor()
  await press(page, '引く')
  await page.locator('canvas').waitFor()
  await page.waitForURL(resultPath)
  await headerShows(page, before - 10)

  // The close-up is told from other status texts by the line with the number owned.
  const closeUp = page.getByRole('status').filter({ hasText: '保有枚数' })
  await closeUp.waitFor()
  await press(page, 'スキップ')
  await button(page, 'もう一度回す').waitFor()
  // Passes twelve seconds one at a time and looks after each. A timer left over from the reveal
  // would bring the close-up back within one of them.
  for (let second = 0; second < 12; second += 1) {
    await page.clock.fastForward(1000)
    expect(await closeUp.count()).toBe(0)
  }
  // The ten cards lie face up and can be reached, since an inert face is left out of the count.
  expect(await page.locator('[data-face=front]:not([inert])').count()).toBe(10)
  const owned = await askService<{ portfolio: object }>('fan', `{ portfolio(id: "${rares[0]}") { id } }`)
  expect(owned.portfolio).not.toBeNull()
})

test('the standby video waits for a long swipe to the right; Skip opens the result once', async () => {
  const page = await openAs('fan', gacha(3))
  await draw(page)
  const swipeArea = page.locator('.swipeArea')
  await swipeArea.waitFor()
  // The wrong direction and a swipe that is too short leave the film waiting: 200 to the left and
  // 100 to the right do nothing, 130 to the right is enough.
  await drag(page, -200)
  await drag(page, 100)
  expect(await swipeArea.count()).toBe(1)
  await drag(page, 130)
  await page.waitForURL(resultPath)
  await page.getByText('残り 63 / 200').waitFor()

  const first = pathOf(page)
  await press(page, 'もう一度回す')
  await press(page, '引く')
  // Had the two presses opened the result twice, one step back would still show the second result
  // and not the first.
  await doublePress(button(page, 'スキップ'))
  await page.getByText('残り 62 / 200').waitFor()
  await page.goBack()
  expect(pathOf(page)).toBe(first)
})

test.each(['before the answer', 'during the film'])(
  'whoever leaves %s has paid, and finds the cards one press away',
  async (when) => {
    const before = await ticketsOfFan()
    const page = await openAs('fan', '/home')
    // Moves on from another page first, so that going back has somewhere to go.
    await moveTo(page, gacha(3))
    const slow = await slowAnswer(page, 'RollGacha')
    await draw(page)
    await slow.asked
    // The two cases differ in when the answer arrives: here before leaving, otherwise after the
    // step back, by the release further down.
    if (when === 'during the film') {
      slow.release()
      await page.locator('.swipeArea').waitFor()
    }
    await page.goBack()
    slow.release()
    await page.getByText('ガチャを引きました。').waitFor()
    await page.getByRole('link', { name: '確認する' }).click()
    await page.waitForURL(resultPath)
    await button(page, 'もう一度回す').waitFor()
    expect(await ticketsOfFan()).toBe(before - 1)
  },
)

test('whoever reloads during the film is told of the draw, and has its cards one press away', async () => {
  const page = await openAs('fan', gacha(3))
  await draw(page)
  await page.locator('.swipeArea').waitFor()
  await page.reload()
  await page.getByText('ガチャを引きました。').waitFor()
  // A draw that was interrupted but went through must not be reported as one whose result is
  // unknown.
  expect(await page.getByText('結果を確認できませんでした').count()).toBe(0)
  await page.getByRole('link', { name: '確認する' }).click()
  await page.waitForURL(resultPath)
})

test.each([
  [6, null],
  [7, 'gachaDetailGenerateApng'],
  [11, 'gachaDetailPlayGachaAnimationVideo'],
])('gacha %i, whose animation is absent or broken, ends on its result', async (number, place) => {
  // The null marks the gacha for which no fault is announced; the other two name the place where
  // one is expected.
  if (place) expectFault(place)
  const page = await openAs('fan', gacha(number))
  await draw(page)
  await page.getByText('保有枚数').waitFor()
})

test('a draw whose answer is lost is found by what it took, and not paid again', async () => {
  expectFault('gachaDetail')
  const before = await ticketsOfFan()
  const page = await openAs('fan', gacha(10))
  await page.getByText('残り 5 / 100').waitFor()
  // With 5 left, ten draws can't be offered.
  expect(await drawButton(page, 10).isDisabled()).toBe(true)
  // The roll itself takes place and just its answer is lost: the stock falls from 5 to 4 and one
  // ticket is gone, and the page has to find that out.
  await loseAnswer('rollGacha')
  await draw(page)
  await page.getByText('ガチャを引きました。').waitFor()
  await page.getByText('残り 4 / 100').waitFor()
  await headerShows(page, before - 1)

  // While the figures can't be asked either, there is nothing to press.
  const roll = await slowAnswer(page, 'RollGacha')
  await loseAnswer('rollGacha')
  await draw(page)
  await roll.asked
  // The order counts: the roll has been asked, then the service goes away, and then the roll's
  // answer is released. The page thus can't fetch the figures that would tell it what happened.
  const comeBack = await serviceAway(page)
  roll.release()
  await page.locator('#gacha-draw-area').waitFor({ state: 'detached' })
  await page.locator('main').getByRole('alert').waitFor()
  expect(pathOf(page)).toBe(gacha(10))
  await comeBack()
  await drawButton(page, 1).click()
  await page.getByRole('dialog').getByText('もう一度購入する前に').waitFor()
  // Watching starts after the second roll. The confirmation now has to find that draw and send no
  // other, so the count is 0 while two tickets have been paid in total.
  const sent = watchOperations(page)
  await press(page, '引く')
  await page.getByText('ガチャを引きました。').waitFor()
  expect([sent.count('RollGacha'), await ticketsOfFan()]).toEqual([0, before - 2])
})

test('Draw Again of a gacha that has sold out meanwhile says so and shows the stock', async () => {
  expectFault('There is no item set')
  const page = await openAs('fan', gacha(10))
  await draw(page)
  await button(page, 'もう一度回す').waitFor()
  const roll = `mutation { rollGacha(gachaId: "hinata-gacha-10",
    inputs: { count: 1, gachaTicketId: "any", rollType: gacha_ticket }) { gachaOrder { gacha { remainingLimitedItemCount } } } }`
  // Draws directly at the service until the reply shows nothing left; the condition does the work,
  // so the body is empty. The open page hears nothing of it and still offers another draw.
  while (!JSON.stringify(await askService('fan', roll)).includes('Count":0'));
  await press(page, 'もう一度回す')
  await press(page, '引く')
  await page.getByText('購入できませんでした').waitFor()
  await press(page, '閉じる')
  await page.getByText('残り 0 / 100').waitFor()
  expect(await button(page, 'もう一度回す').isDisabled()).toBe(true)
})

test('tickets cost the points that the question names, once, also when the answer is lost', async () => {
  const [tickets, balance] = [await ticketsOfFan(), await balanceOf('fan')]
  const page = await openAs('fan', gacha(1))
  await press(page, 'チケットを購入')
  await press(page, '5 450')
  await page.getByText('5チケットを450ポイントで購入します。').waitFor()
  // Pressed twice, but the header must rise by 5 and not by 10.
  await doublePress(button(page, '購入する'))
  await press(page, 'OK')
  await headerShows(page, tickets + 5)

  await page.goto('/wallet/gachaTicket/purchase')
  // Now the answer to a purchase is lost. The sum still has to be 6 tickets for 450 + 100 = 550
  // points.
  await loseAnswer('purchaseGachaTicketByPoint')
  await press(page, '1 100')
  await press(page, '購入する')
  await press(page, 'OK')
  expect(await page.locator('main [role=status]').innerText()).toContain(String(tickets + 6))
  expect(await balanceOf('fan')).toBe(balance - 550)

  await page.goto('/wallet/gachaTicketOrders')
  await page.getByText('+5').waitFor()
})

test('when the points went elsewhere, the sheet of tickets shows what is left', async () => {
  const balance = await balanceOf('fan')
  const page = await openAs('fan', gacha(1))
  await press(page, 'チケットを購入')
  const sheet = page.locator('#purchaseGachaTicketDrawer')
  await sheet.getByText(balance.toLocaleString('en')).waitFor()
  // Spends 100 points past the page, so the balance in the open sheet is out of date.
  const buy =
    'purchaseGachaTicketByPoint(gachaTicketId: "ticket", inputs: { count: 1, point: 100 }) { count }'
  await askService('fan', `mutation { ${buy} }`)
  const errorCode = 'INSUFFICIENT_PREPAID_POINT_BALANCE'
  // The refusal is set up by hand, so the test does not depend on how many points the fan has
  // left.
  await control('graphql/fail', { field: 'purchaseGachaTicketByPointInBulk', errorCode })
  await press(page, '5 450')
  await press(page, '購入する')
  await page.getByText('ポイント不足').waitFor()
  // The refusal must make the sheet ask for the balance again, which is now lower by 100.
  await sheet.getByText((balance - 100).toLocaleString('en')).waitFor()
})

test('the address follows the carousel, and a gacha that is none leads to the latest', async () => {
  const page = await openPage(`${hinata}/gachas/unknown`)
  await page.waitForURL(gacha(1))
  // Taken after the redirect. The same number at the end shows that moving the carousel adds no
  // entries to the history.
  const entries = await page.evaluate(() => history.length)
  await press(page, '次の画像')
  await page.waitForURL(gacha(2))
  // Waits until the slide has come to rest at the left edge, as a drag in the middle of the
  // movement would start from another place.
  await expect.poll(async () => (await page.locator('.swiper-slide').nth(1).boundingBox())?.x).toBe(0)
  await drag(page, -260)
  await page.waitForURL(gacha(3))
  // Here both presses count, unlike on the buttons that pay: from the third gacha back to the
  // first.
  await doublePress(button(page, '前の画像'))
  await page.waitForURL(gacha(1))
  await expect.poll(async () => (await page.locator('.swiper-slide').first().boundingBox())?.x).toBe(0)
  expect(await page.evaluate(() => history.length)).toBe(entries)
  await page.getByRole('link', { name: 'アイテム一覧' }).click()
  await page.getByText('提供数').waitFor()
  await page.goBack()
  await drawButton(page, 1).click()
  // A guest may press the button and is then asked to log in.
  await page.getByRole('dialog').getByText('ログイン').first().waitFor()
})

test('who may not draw is told why, and sends no roll', async () => {
  const far = { latitude: 35.7, longitude: 139.8 }
  const page = await openAs('new', gacha(4), { ...phone, geolocation: far, permissions: ['geolocation'] })
  const sent = watchOperations(page)
  await page.getByText('メンバー限定のガチャです').waitFor()
  expect(await drawButton(page, 1).isDisabled()).toBe(true)

  await press(page, '次の画像')
  await page.getByText('特定エリアにいません').waitFor()
  expect(await drawButton(page, 1).isDisabled()).toBe(true)
  // The position changes while the page stays open, and the button must follow without a reload.
  await page.context().setGeolocation({ latitude: 35.6705, longitude: 139.7027 })
  await page.getByText('特定エリアにいます').waitFor()
  expect(await drawButton(page, 1).isEnabled()).toBe(true)

  await press(page, '次の画像')
  await page.waitForURL(gacha(6))
  await drawButton(page, 10).click()
  // Ten draws cost more than the newcomer has; the dialog offers the way to buy points instead of
  // the confirmation.
  await page.getByText('ポイントが不足しています。').waitFor()
  await press(page, '購入する')
  await page.getByText('¥').first().waitFor()
  expect(sent.count('RollGacha')).toBe(0)
})

test('whoever asks for less motion has the prizes before them at once', async () => {
  const page = await openAs('fan', gacha(2), { ...phone, reducedMotion: 'reduce' })
  const files: string[] = []
  // Listens before the draw, so a film fetched for it would show up as a request of the type
  // media.
  page.on('request', (request) => files.push(request.resourceType()))
  await draw(page, 10)
  await page.waitForURL(resultPath)
  await button(page, 'もう一度回す').waitFor()
  expect(await button(page, 'スキップ').count()).toBe(0)
  expect(files).not.toContain('media')
})

test('a film that waits for its swipe holds up no draw in another window', async () => {
  const page = await openAs('fan', gacha(3))
  // A second page of the same context shares its storage with the first, so a film waiting in one
  // could get in the way of the other.
  const other = await page.context().newPage()
  await other.goto(gacha(3))
  // The first film is left unswiped on purpose while the second window draws.
  for (const window of [page, other]) {
    await draw(window)
    await window.locator('.swipeArea').waitFor()
  }
})
