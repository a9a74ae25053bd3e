/*
 * Buys points and manages the card that pays for them, and checks that money moves once and that
 * failures are told apart. Balances are read from the service before a charge and compared
 * afterwards, on the screen and mostly in the service too. The tests that register a card for the
 * new fan delete it at the end, because the next one starts from an account without a card. Lost,
 * slow and failing answers are prepared just before the press that they concern.
 */
import type { Page, Request } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { control, doublePress, enterCard, expectFault, openBrowser, pathOf, press } from '../browser'
import { balanceOf, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { see } from '../steps/page'

const { openAs } = openBrowser()

const chargePath = '/wallet/prepaidPoint/charge'
const cardPath = '/setting/PaymentDetail'
/**
 * The price is looked for as plain digits, so 1100 means ¥1100 without a comma.
 */
const choose = (page: Page, price: number) => page.getByText(`¥${price}`, { exact: true }).click()
const buyButton = (page: Page) => page.getByRole('button', { name: '購入する' })
/**
 * The number is searched next to its label and must match exactly: 500 isn't found in 1500.
 */
const showsBalance = (page: Page, points: number) =>
  page.getByText('ポイント残高').locator('..').getByText(String(points), { exact: true }).waitFor()

/**
 * The returned array keeps growing with each later request. Requests sent before the call are
 * missing, so it belongs ahead of the steps to be observed.
 */
function recordRequests(page: Page) {
  const requests: Request[] = []
  page.on('request', (request) => requests.push(request))
  return requests
}

async function deleteCard(page: Page) {
  await press(page, '削除')
  await press(page, 'OK')
  await see(page, '支払い方法が登録されていません')
}

test('a new fan registers a card, buys points and finds them in the history', async () => {
  const page = await openAs('new', chargePath)
  const requests = recordRequests(page)
  const sent = watchOperations(page)
  await choose(page, 1100)
  await see(page, 'クレジットカード未登録')
  await page.getByRole('link', { name: 'カード情報を登録' }).click()
  await page.getByRole('link', { name: 'クレジットカード登録' }).click()
  await enterCard(page, '4242424242424242')
  await see(page, '**** **** **** 4242')
  // Coming back from the card form must not complete the purchase that was begun; the fan has to
  // choose and buy again.
  expect(sent.count('ChargePrepaidPoint')).toBe(0)

  await page.goBack()
  await choose(page, 1100)
  await buyButton(page).click()
  await see(page, '1000ポイントの購入が完了しました。')
  await press(page, 'OK')
  await showsBalance(page, 1000)

  // Matches the whole number with or without separators, as in 4242 4242-4242 4242. The masked
  // **** **** **** 4242 has one group of four and doesn't match, so showing the last digits is
  // allowed.
  const number = /(4242\W*){4}/
  const holders = requests.filter((request) => number.test(`${request.url()} ${request.postData()}`))
  // One request may carry the number, the one that turns it into a token. The storage check below
  // extends the rule to cookies, local storage and IndexedDB.
  expect(holders.map((request) => new URL(request.url()).pathname)).toEqual(['/local/cards/v1/tokens'])
  expect(JSON.stringify(await page.context().storageState({ indexedDB: true }))).not.toMatch(number)

  await page.goto('/wallet/prepaidPoint/orders')
  // The pattern spans the whole text, with nothing but date characters between the title and the
  // amount, so a second entry would fail it. The ¥1100 paid appear as 1,000 points.
  await expect.poll(() => page.getByRole('main').innerText()).toMatch(/^ポイントチャージ\s[\d/ :\s]+1,000$/)
  await page.goto(cardPath)
  await deleteCard(page)
})

test('a card that is mistyped, refused or declined says which, and changes nothing', async () => {
  const before = await balanceOf('new')
  const page = await openAs('new', '/setting/paymentMethod')
  const requests = recordRequests(page)
  const sent = watchOperations(page)
  await press(page, '登録')
  await see(page, 'カード番号は空白にできません')
  await enterCard(page, '4242424242424242', '1330')
  await see(page, '形式が誤っています')
  // An empty form and a malformed entry are both stopped in the page, before any request to the
  // card endpoint.
  expect(requests.filter((request) => request.url().includes('/local/cards'))).toEqual([])

  expectFault('402')
  await enterCard(page, '4000000000000002')
  await see(page, '決済情報の登録ができません。')
  // The refusal comes while the token is made, so no payment source may follow.
  expect(sent.count('createPaymentSource')).toBe(0)

  // This card can be registered and fails later, at the charge. The balance must then be unchanged
  // both on the screen and in the service.
  await enterCard(page, '4000000000000341')
  await expect.poll(() => pathOf(page)).toBe('/setting')
  await page.goto(chargePath)
  await choose(page, 550)
  await buyButton(page).click()
  await see(page, '決済に失敗しました。')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await showsBalance(page, before)
  expect(await balanceOf('new')).toBe(before)
  await page.goto(cardPath)
  await deleteCard(page)
})

test('a card is registered, and deleted, though both answers were lost', async () => {
  const page = await openAs('new', '/setting/paymentMethod')
  // The service does the work and its answer is lost, so the page has to find out for itself that
  // the card exists, and below that it is gone.
  await loseAnswer('createPaymentSource')
  await enterCard(page, '4242424242424242')
  await expect.poll(() => pathOf(page)).toBe('/setting')
  await page.goto(cardPath)
  await loseAnswer('deletePaymentSource')
  await deleteCard(page)
  await see(page, '登録情報を削除しました。')
})

test('a double press and a lost answer end with one charge', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', chargePath)
  const requests = recordRequests(page)
  // A request without the header yields an empty array, which flatMap drops; what remains is one
  // key per charge request, in order of sending.
  const keys = () => requests.flatMap((request) => request.headers()['x-quorel-idempotency-key'] ?? [])

  await loseAnswer('chargePrepaidPoint')
  await choose(page, 550)
  await doublePress(buyButton(page))
  await see(page, '結果を確認できませんでした。')
  expect(keys()).toHaveLength(1)

  // Buying the same again after an unclear result must reuse the first key. The service can then
  // recognise the repeat, and the balance rises by 500 and not by 1000.
  await choose(page, 550)
  await buyButton(page).click()
  await press(page, 'OK')
  await showsBalance(page, before + 500)
  await press(page, '戻る')
  await expect.poll(() => pathOf(page)).toBe('/wallet')
  // Exactly two keyed requests, and the second key equals the first.
  expect(keys()).toEqual([keys()[0], keys()[0]])
  expect(await balanceOf('fan')).toBe(before + 500)
})

test("a fan's first points show at once, though their answer was lost", async () => {
  const store = `/artists/${demoUids.artist}`
  const page = await openAs('card', `${store}/store/items/hinata-collection-1-item-1`)
  const chip = page.getByRole('group', { name: 'ポイント残高' })
  // The zero is shown on two pages before the charge, so the last step proves that the chip
  // replaces a value it has already displayed.
  await chip.getByText('0', { exact: true }).waitFor()
  await page.goto(`${store}/items/new`)
  await chip.getByText('0', { exact: true }).waitFor()
  await press(page, 'ポイントチャージ')
  await loseAnswer('chargePrepaidPoint')
  await choose(page, 550)
  await buyButton(page).click()
  await see(page, '結果を確認できませんでした。')
  await showsBalance(page, 500)
  // The amount is still chosen after the lost answer. This press reports success, yet the balance
  // stays at 500 because the first attempt had already charged.
  await buyButton(page).click()
  await see(page, '500ポイントの購入が完了しました。')
  expect(await balanceOf('card')).toBe(500)
  await press(page, 'OK')
  await press(page, '閉じる')
  await chip.getByText('500', { exact: true }).waitFor()
})

test('while the service is away nothing reads as empty, and the pages fill afterwards', async () => {
  // Each row holds a path, the words that would claim an answer nobody has received, and a text
  // that appears once the service is back.
  for (const [path, untrue, answered] of [
    [chargePath, /購入可能なポイントはありません|ポイント残高/, '¥550'],
    [cardPath, /登録されていません/, '4242'],
  ] as const) {
    const page = await openAs('fan', '/setting/paymentMethod')
    const comeBack = await serviceAway(page)
    await page.goto(path)
    // A main area that is still blank would pass the check below, so the alert has to be there
    // first.
    await page.getByRole('alert').first().waitFor()
    expect(await page.getByRole('main').innerText()).not.toMatch(untrue)
    await comeBack()
    await see(page, answered)
  }
})

test('the sheet keeps its question through a failure and the charge, and the chip follows', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', `/artists/${demoUids.artist}/items/new`)
  await press(page, 'ポイントチャージ')
  await choose(page, 550)
  await control('graphql/fail', { field: 'chargePrepaidPoint', errors: [{ rawType: 'card_error' }] })
  await buyButton(page).click()
  await see(page, '決済に失敗しました。')

  const answer = await slowAnswer(page, 'ChargePrepaidPoint')
  await buyButton(page).click()
  // Escape and the click at the edge must fall into the running charge, so the request has to have
  // arrived. The question staying visible shows that neither closed the sheet.
  await answer.asked
  await page.keyboard.press('Escape')
  await page.mouse.click(10, 100)
  await see(page, '500ポイントを¥550で購入します。')
  answer.release()
  await see(page, '500ポイントの購入が完了しました。')
  await press(page, 'OK')
  await showsBalance(page, before + 500)
  await press(page, '閉じる')
  // The chip groups thousands with a comma, unlike the balance in the sheet: 1500 is expected here
  // as 1,500.
  await page
    .getByRole('group', { name: 'ポイント残高' })
    .getByText((before + 500).toLocaleString('en'))
    .waitFor()
})
