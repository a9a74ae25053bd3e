/*
 * Buys points, draws, sale items and memberships while something goes wrong, and checks that
 * nothing is paid for twice. A test that counts money or orders reads the balance or the number of
 * orders first, buys through the screen, and compares with what the service reports afterwards.
 * The trouble comes from several sides: altered or delayed answers, page code that does not load,
 * a second window, or the phone's store as played by a bridge. Errors that a test provokes in the
 * browser on purpose are named beforehand with expectFault.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../../../local-services/accounts.ts'
import { openBrowser, press } from '../browser'
import { addPhoneBridge } from '../phoneBridge'
import { failFile } from '../server'
import {
  askService,
  balanceOf,
  changeAnswer,
  failAfterwards,
  ordersOf,
  slowAnswer,
  watchOperations,
} from '../service'
import { button, see } from '../steps/page'

const { openAs, expectFault } = openBrowser()

const chargePath = '/wallet/prepaidPoint/charge'
const gachaPath = `/artists/${demoUids.artist}/gachas/hinata-gacha-2`
const salePath = '/preSales/presale-open/firstComeFirstServed?itemId=presale-standing&quantity=1'
const planPath = `/artists/${otherArtistUids.neon_parade}/membership/neon_parade-standard`

/**
 * Stands for an outcome that the app could not learn, which is neither success nor refusal. The
 * tests press again after it and expect no second payment.
 */
const unknown = '結果を確認できませんでした。'
const completed = '購入手続きが完了しました。'
const ordersOfFan = async () => (await ordersOf('fan')).length

/**
 * Ends with the paying button on screen but unpressed, so that callers can arm a fault before they
 * pay.
 */
async function agree(page: Page) {
  await page.getByRole('checkbox').check()
  await press(page, '購入内容の確認に進む')
  await button(page, '購入する').waitFor()
}

/** No code of these pages arrives until the function that it gives is called. */
async function withoutCode(page: Page, name: string) {
  // The star stands for whatever follows the page's name in the file name before .js.
  const pattern = `**/${name}*.js`
  // One aborted load is reported twice: as the failed request and as the import that failed
  // because of it.
  expectFault('ERR_FAILED')
  expectFault('Failed to fetch')
  await page.route(pattern, (route) => route.abort())
  return () => page.unroute(pattern)
}

test("an error of the service's own is no refusal: the next press pays nothing more", async () => {
  const [points, orders] = [await balanceOf('fan'), await ordersOfFan()]
  const page = await openAs('fan', chargePath)
  await page.getByText('¥550', { exact: true }).click()
  // The error comes after the charge has been made, so the balance may already have risen when the
  // page says that it could not confirm the result.
  await failAfterwards('chargePrepaidPoint')
  await press(page, '購入する')
  await see(page, unknown)
  await page.getByText('¥550', { exact: true }).click()
  await press(page, '購入する')
  await see(page, '500ポイントの購入が完了しました。')
  // The second press has to find the first charge. Paying again would give points + 1000.
  expect(await balanceOf('fan')).toBe(points + 500)

  await page.goto(salePath)
  await agree(page)
  await failAfterwards('purchaseItemImmediately')
  await press(page, '購入する')
  await see(page, unknown)
  await press(page, '購入する')
  await see(page, 'ご注文が完了しました。')
  // As with the points, two presses of the paying button leave a single order.
  expect(await ordersOfFan()).toBe(orders + 1)
})

test('a purchase is told though its completion cannot be had, and a step back does not lead to another', async () => {
  const orders = await ordersOfFan()
  const page = await openAs('fan', salePath)
  // The purchase itself can go through, but the page that would report it cannot be loaded. The
  // app then has to tell of the completion by other means, and without blaming the network.
  const bringBack = await withoutCode(page, 'FirstComeFirstServedCompletePage')
  await agree(page)
  await press(page, '購入する')
  await see(page, completed)
  expect(await page.getByText('ネットワーク').count()).toBe(0)
  await page.goBack()
  await agree(page)
  await press(page, '購入する')
  // Sale, item and quantity are the same as a moment ago, so the press is answered with this
  // notice and the number of orders stays at one more than before.
  await see(page, '同じ内容の購入が完了したところです。')
  expect(await ordersOfFan()).toBe(orders + 1)
  await bringBack()
})

test('whoever reloads before the completion could be had sees it, and nothing else', async () => {
  const page = await openAs('fan', salePath)
  const bringBack = await withoutCode(page, 'FirstComeFirstServedCompletePage')
  await agree(page)
  await press(page, '購入する')
  await see(page, completed)
  // The code has to be available before the reload, or the completion page would fail once more.
  await bringBack()
  await page.reload()
  await see(page, 'ご注文が完了しました。')
  // Keys with .payment in their name must be gone once the completion was seen. It is polled
  // because the removal may come after the page is drawn.
  const kept = () => page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('.payment')))
  await expect.poll(kept).toEqual([])
  expect(await page.getByText(completed).count()).toBe(0)
})

test('the word on a purchase goes once its completion is there', async () => {
  const page = await openAs('fan', gachaPath)
  const bringBack = await withoutCode(page, 'GachaResultPage')
  await page.getByRole('button', { name: /^1回引く/ }).click()
  await press(page, '引く')
  await button(page, 'スキップ').click()
  await see(page, 'ガチャを引きました')
  await bringBack()
  // The browser was not offline in this test, so the event is sent by hand. It gives the app an
  // occasion to load the result page again.
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await button(page, 'もう一度回す').waitFor()
  await page.getByText('ガチャを引きました').waitFor({ state: 'detached' })
})

test('a page whose next one cannot be had still sells, and whoever buys stays on it', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', gachaPath)
  expectFault('503')
  // The returned object controls the failure: setting its times to 0 further down lets the file
  // load again.
  const fault = failFile('/GachaItemListPage.')
  await page.locator(`a[href="${gachaPath}/items"]`).first().click()
  await see(page, 'ネットワークエラーが発生しました。')
  const draw = page.getByRole('button', { name: /^1回引く/ })
  await draw.click()
  // The list of items becomes loadable just before the draw is paid for. The visit to it that
  // failed earlier must not carry the buyer away from the result.
  fault.times = 0
  await press(page, '引く')
  await button(page, 'スキップ').click()
  await button(page, 'もう一度回す').waitFor()
  // A single draw costs 300 points, so this also rules out a second payment.
  expect(await balanceOf('fan')).toBe(before - 300)
  // One step back from the result leads to the gacha, which shows that the list did not slip into
  // the history.
  await page.goBack()
  await draw.waitFor()
})

test('points and draws are paid at the price on screen, or not at all', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', '/wallet')
  // Both changed answers read this flag when they pass. While it is true the page receives an old
  // price, and afterwards the current one, with no handler replaced.
  let isStale = true
  type Packs = { purchasablePrepaidPoints: { edges: { node: { price: number } }[] } }
  await changeAnswer<Packs>(page, 'purchasablePrepaidPoints', ({ purchasablePrepaidPoints: { edges } }) => {
    for (const { node } of edges) if (isStale && node.price === 550) node.price = 330
  })
  await page.goto(chargePath)
  await page.getByText('¥330', { exact: true }).click()
  // The screen still says ¥330 while fresh answers now say 550. The first press therefore has to
  // show the new price and send no charge, and the second buys the 500 points.
  isStale = false
  const sent = watchOperations(page)
  await press(page, '購入する')
  await see(page, '価格が変わりました。')
  await see(page.getByRole('dialog'), /550/)
  expect(sent.count('ChargePrepaidPoint')).toBe(0)
  await press(page, '購入する')
  await see(page, '500ポイントの購入が完了しました。')

  isStale = true
  type Gachas = { gachas: { edges: { node: { price: number | null } }[] } }
  await changeAnswer<Gachas>(page, 'GachaDetail', ({ gachas: { edges } }) => {
    // Sets the price of 300 to 200 while the flag is true. Other prices, null included, pass
    // unchanged.
    for (const { node } of edges) if (isStale && node.price === 300) node.price = 200
  })
  await page.goto(gachaPath)
  await page.getByRole('button', { name: /^1回引く/ }).click()
  await see(page, 'ポイントを200P消費し')
  isStale = false
  await press(page, '引く')
  await see(page, 'ポイントを300P消費し')
  // No draw was sent, and the balance is up by exactly the 500 points bought above, so the draw
  // whose price changed cost nothing.
  expect([sent.count('RollGacha'), await balanceOf('fan')]).toEqual([0, before + 500])
})

/** In its own time the service credits what was paid in the phone's store. */
const creditPack = () =>
  askService(
    'fan',
    'mutation { chargePrepaidPoint(inputs: { prepaidPointId: "any", purchasablePrepaidPointId: "ios-points-480" }) { id } }',
  )

/**
 * Brings the purchase as far as the phone's store and leaves the paying to the caller. Calls are
 * counted against the number before, because one phone may go through this several times.
 */
async function buyInStore(page: Page, phone: Awaited<ReturnType<typeof addPhoneBridge>>) {
  const purchases = async () =>
    (await phone.calls()).filter((call) => call === 'Purchases.purchaseStoreProduct').length
  const before = await purchases()
  await page.getByText(/^¥/).first().click()
  await press(page, '購入する')
  await expect.poll(purchases).toBe(before + 1)
}

test("points from the phone's store are told of and credited, also to whoever has left their page", async () => {
  const before = await balanceOf('fan')
  // A plain file of the same site comes first, so that the bridge is in place before the app
  // starts with the next goto.
  const page = await openAs('fan', '/robots.txt')
  const phone = await addPhoneBridge(page, { permission: 'granted' })
  await page.goto('/wallet')
  await page.locator(`a[href="${chargePath}"]`).click()
  await buyInStore(page, phone)
  await page.goBack()
  await page.locator(`a[href="${chargePath}"]`).waitFor()
  // The store confirms the payment after the charge page was left, so the notice has to appear on
  // the wallet page.
  await phone.payInStore()
  await see(page, completed)
  await creditPack()
  // The balance is shown with a comma between thousands, for example 1,480.
  await see(page.getByRole('main'), (before + 480).toLocaleString('en'))
})

test("of two equal packs from the phone's store both come into the balance", async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', '/robots.txt')
  const phone = await addPhoneBridge(page, { permission: 'granted' })
  // Installed before the app loads, so that its timers follow this clock and the ten seconds below
  // pass without real waiting.
  await page.clock.install()
  await page.goto(chargePath)
  // Both packs are paid and confirmed before the service credits either, which is where two equal
  // purchases could be taken for one.
  for (let packs = 0; packs < 2; packs++) {
    await buyInStore(page, phone)
    await phone.payInStore()
    await see(page, '480ポイントの購入が完了しました。')
    await press(page, 'OK')
  }
  // These are totals against the starting balance: 480 after the first credit and 960 after the
  // second.
  for (const points of [480, 960]) {
    await creditPack()
    await see(page.getByRole('main'), String(before + points))
    // The second may come much later.
    await page.clock.runFor(10_000)
  }
})

test('of two windows that pay at once one does, and one that is gone holds nobody up', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', chargePath)
  // Opens a window in the same browser context, which shares storage and locks with the first
  // page, and brings it into the middle of a payment. It returns once the given operation has been
  // asked and its answer is being held.
  const openUntil = async (operation: string) => {
    const window = await page.context().newPage()
    await window.goto(chargePath)
    await window.getByText('¥550', { exact: true }).click()
    const answer = await slowAnswer(window, operation)
    await press(window, '購入する')
    await answer.asked
    return { window, answer }
  }
  await page.getByText('¥550', { exact: true }).click()
  // This window stops at the query for the packs, before any charge. It is then closed while its
  // payment is pending.
  const gone = await openUntil('purchasablePrepaidPoints')
  await gone.window.close()
  // A busy browser frees what it held a moment later.
  await page.waitForFunction(async () => !(await navigator.locks.query()).held?.length)
  await press(page, '購入する')
  await see(page, '500ポイントの購入が完了しました。')
  await press(page, 'OK')

  // This time the charge itself is on its way, so the first page has to wait. After the release
  // its press counts as a repeat of what was just bought.
  const { window, answer } = await openUntil('ChargePrepaidPoint')
  await page.getByText('¥550', { exact: true }).click()
  await press(page, '購入する')
  await see(page, '前の操作の結果を待っています。')
  answer.release()
  await see(window, '500ポイントの購入が完了しました。')
  await press(page, '購入する')
  await see(page, '同じ内容の購入が完了したところです。')
  // The two charges of 500 are the first page's own and the one of the second window. The closed
  // window and the later presses add nothing.
  expect(await balanceOf('fan')).toBe(before + 1000)
})

test('an upgrade of which nobody heard is found before it is offered again', async () => {
  const page = await openAs('card', `/artists/${demoUids.artist}/membership`)
  const upgrade = button(page, 'このプランにアップグレードする')
  let isSilent = false
  // While the flag is set, asking for the held membership fails too, so the app cannot find out
  // whether the upgrade went through.
  await changeAnswer(page, 'HeldMembership', (_, answer) => {
    if (isSilent) answer.errors = [{ message: 'Execution timed out.' }]
  })
  await upgrade.click()
  await see(page, '差額の¥700を支払い')
  isSilent = true
  expectFault('Execution timed out.')
  await failAfterwards('upgradeSubscriptionPlan')
  // With the confirmation open the same label appears again, and the last one belongs to it.
  await upgrade.last().click()
  await see(page, unknown)
  isSilent = false
  // The membership can be read again, so this press has to discover the finished upgrade instead
  // of offering to pay the ¥700 once more.
  await upgrade.click()
  await see(page, 'プランをアップグレードしました。')
  await upgrade.waitFor({ state: 'detached' })
  expect(await page.getByText('差額').count()).toBe(0)
})

test('an empty answer is no membership', async () => {
  const page = await openAs('fan', planPath)
  await press(page, '確認画面に進む')
  // Answers this single operation itself and passes other requests on. The reply is a successful
  // response without errors, so the missing membership shows only in its null.
  await page.route('**/local/graphql', (route) =>
    route.request().postDataJSON().operationName === 'startSubscription'
      ? route.fulfill({ json: { data: { startSubscription: null } } })
      : route.fallback(),
  )
  await press(page, '加入する')
  await see(page, unknown)
})
