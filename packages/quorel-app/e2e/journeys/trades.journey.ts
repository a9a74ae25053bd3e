/*
 * Plays both sides of a trade in browser pages and checks what each side sees and owns afterwards.
 * Most tests let the collector fill in a request (serial, own item, message), take the trade's
 * path from openSentTrade and open it as the trader, who accepts or declines. Faults are ordered
 * just before the press they should hit: failed fields, lost or slow answers, a service that is
 * away. Who holds which copy is asked of the service through serialsOf, so a page that merely
 * claims success does not pass.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, expectFault, openBrowser, pathOf, press } from '../browser'
import { askService, balanceOf, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import type { AccountName } from '../signedIn'
import { button, drawAll, see } from '../steps/page'

const { openAs } = openBrowser()

/**
 * padEnd fills the id up to 28 characters: the 6 of "trader" and 22 zeros.
 */
const traderId = 'trader'.padEnd(28, '0')
const requestPath = (itemId: string) => `/users/${traderId}/items/${itemId}/requestTrade`
/**
 * Exactly ten characters, the shortest message the form sends: the first test finds the button
 * disabled at 9 and enabled at 10.
 */
const tenLetters = 'ぜひお願いします！！'

const message = (page: Page) => page.getByLabel('取引メッセージ')
const titled = (page: Page, name: string) => page.getByRole('heading', { name, level: 1 }).waitFor()
const cards = (page: Page) => page.locator('#scrollWrapper a')
/**
 * The button is a sibling of the serial's text, hence the step up to the parent. The exact match
 * keeps longer texts that merely contain the serial from being hit.
 */
const chooseSerial = (page: Page, serial: string) =>
  page.getByText(serial, { exact: true }).locator('..').getByRole('button').click()

async function chooseItem(page: Page, title: string) {
  await page.getByRole('button', { name: title }).click()
  await press(page, 'このアイテムにする')
}

/**
 * The expected count is part of the step: polling for it holds the caller back until the filtered
 * list has replaced the old one, so a following click cannot land on a card that is about to go.
 */
async function filterBy(page: Page, option: string, count: number) {
  await page.getByRole('tabpanel').getByRole('button').first().click()
  await page.getByRole('listbox').or(page.getByRole('menu')).getByText(option, { exact: true }).click()
  await expect.poll(() => cards(page).count()).toBe(count)
}

/**
 * Gives one string per copy, such as "#0001 locked" for a protected one and "#0001" for a free
 * one, and undefined when the account has no such portfolio.
 */
async function serialsOf(account: AccountName, id: string) {
  type Held = { portfolio: { serials: { formattedSerialNumber: string; isProtected: boolean }[] } | null }
  const query = `{ portfolio(id: "${id}") { serials { formattedSerialNumber isProtected } } }`
  const { portfolio } = await askService<Held>(account, query)
  return portfolio?.serials.map(
    (serial) => serial.formattedSerialNumber + (serial.isProtected ? ' locked' : ''),
  )
}

/** The collector's only line for the trader's only circle, ready to be sent. */
async function fillIn(page: Page) {
  await chooseSerial(page, '#0001')
  await chooseItem(page, '黒い線')
  await message(page).fill(tenLetters)
}

/**
 * Returns the address under which either party can open the trade: "/trade/abc" becomes
 * "/myTrade/abc". The heading is awaited first, since before that the path could still be that of
 * the request form.
 */
async function openSentTrade(page: Page) {
  await press(page, '申請したトレードを確認')
  await titled(page, '取引中のトレード')
  return pathOf(page).replace('/trade/', '/myTrade/')
}

test('one fan asks, the other accepts, and the copies change hands', async () => {
  const asker = await openAs('collector', '/myTrade')
  await asker.goto(requestPath('trade-square'))
  const sent = watchOperations(asker)
  await chooseSerial(asker, '#0002')
  await chooseItem(asker, '黄色いアーチ')
  await chooseSerial(asker, '#0003')
  const send = button(asker, 'トレードを申請する')
  // The order makes the expected state flip each time (200 on, 9 off, 10 on, 201 off), so the poll
  // cannot pass on what the previous length left behind. Ending with 201 leaves the error on the
  // page for the check that follows.
  for (const length of [200, 9, 10, 201]) {
    await message(asker).fill(' '.repeat(length))
    await expect.poll(() => send.isEnabled()).toBe(length === 10 || length === 200)
  }
  await see(asker, '取引メッセージは200文字以内です。')
  await message(asker).fill(tenLetters)
  // Going back and choosing again must replace #0003. The last assertion proves it, as the trader
  // then holds #0001 of trade-arch.
  await press(asker, '戻る')
  await chooseSerial(asker, '#0001')
  await doublePress(send)
  const path = await openSentTrade(asker)
  await see(asker, tenLetters)
  expect([sent.count('CreateTradeRequest'), await balanceOf('collector')]).toEqual([1, 1000])
  await asker.goBack()
  await titled(asker, 'トレードBOX')

  const asked = await openAs('trader', '/myTrade')
  await filterBy(asked, '取引中', 2)
  await cards(asked).filter({ hasText: '青い四角' }).click()
  await titled(asked, '申請されたトレード')
  await press(asked, 'トレードする')
  await message(asked).fill('よろこんで')
  // The ordered failure is used up by one acceptance. The text typed before it must survive,
  // because the second attempt sends it without a new fill.
  await control('graphql/fail', { field: 'acceptTradeRequest', userMessage: '混み合っています' })
  await press(asked, 'トレードする')
  await see(asked, '混み合っています')
  await doublePress(button(asked, 'トレードする'))
  await titled(asked, '成立したトレード')
  await see(asked, 'よろこんで')
  await press(asked, '閉じる')
  await titled(asked, 'トレードBOX')
  // The filter for running trades is still set after the way back, so the list goes from 2 cards
  // to 1.
  await expect.poll(() => cards(asked).count()).toBe(1)
  await filterBy(asked, '成立', 3)

  await asker.getByRole('tab', { name: '申請した' }).click()
  await filterBy(asker, '成立', 2)
  await asker.locator(`a[href="${path}"]`).click()
  await titled(asker, '成立したトレード')
  expect([await serialsOf('collector', 'trade-square'), await serialsOf('trader', 'trade-arch')]).toEqual([
    ['#0002'],
    ['#0001'],
  ])
})

test('lost answers to a request and to its refusal are found, and all is free again', async () => {
  const asked = await openAs('trader', '/myTrade')
  await filterBy(asked, '取引中', 1)
  await cards(asked).click()
  await titled(asked, '申請されたトレード')

  const asker = await openAs('collector', requestPath('trade-circle'))
  await fillIn(asker)
  // The request is carried out but the page gets no answer. It must still lead to the sent trade,
  // and the locked serial below shows that the service did its part.
  await loseAnswer('createTradeRequest')
  await press(asker, 'トレードを申請する')
  const path = await openSentTrade(asker)
  expect(await serialsOf('trader', 'trade-circle')).toEqual(['#0001 locked'])

  // This list was loaded before the request existed and had one card. The new link can appear only
  // if the list is renewed, and after the refusal the count is back at 1.
  await asked.goBack()
  await asked.locator(`a[href="${path}"]`).click()
  await press(asked, 'トレードを断る')
  await loseAnswer('declineTradeRequest')
  await press(asked, 'トレードを断る')
  await titled(asked, '不成立のトレード')
  expect(await asked.getByRole('alert').count()).toBe(0)
  await asked.goBack()
  await titled(asked, 'トレードBOX')
  await expect.poll(() => cards(asked).count()).toBe(1)
  expect(await serialsOf('trader', 'trade-circle')).toEqual(['#0001'])
})

test('a cancelled request frees its copies, and a late acceptance learns of it', async () => {
  const asker = await openAs('collector', requestPath('trade-circle'))
  await fillIn(asker)
  await press(asker, 'トレードを申請する')
  const path = await openSentTrade(asker)
  const asked = await openAs('trader', path)
  // One press opens the acceptance and a second one sends it. The trader stops in between, so the
  // cancellation below overtakes an acceptance already begun.
  await press(asked, 'トレードする')

  await asker.goto(path)
  await press(asker, '申請をキャンセルする')
  // The dialog's button bears the same name as the one that opened it, so the search is limited to
  // the dialog.
  await doublePress(asker.getByRole('dialog').getByRole('button', { name: '申請をキャンセルする' }))
  await titled(asker, '不成立のトレード')
  expect(await serialsOf('collector', 'trade-line')).toEqual(['#0001'])

  await press(asked, 'トレードする')
  await see(asked, 'このトレードは終了しています')
  await titled(asked, '不成立のトレード')
})

test('who writes into a trade that was declined on another device is told', async () => {
  const asker = await openAs('collector', requestPath('trade-circle'))
  await fillIn(asker)
  await press(asker, 'トレードを申請する')
  const path = await openSentTrade(asker)
  await asker.goto(path)
  const sent = watchOperations(asker)
  await press(asker, 'メッセージを送る')
  await asker.getByPlaceholder('コメントを入力').fill('いかがでしょう')
  const asked = await openAs('trader', path)
  await press(asked, 'トレードを断る')
  await press(asked, 'トレードを断る')
  await titled(asked, '不成立のトレード')
  await press(asker, '送信')
  await see(asker, 'このトレードはすでに終了しています。')
  await titled(asker, '不成立のトレード')
  // The watch began before the text was typed. No comment operation went out, so the page learned
  // of the refusal before it tried to post.
  expect(sent.count('CreateTradeComment')).toBe(0)
})

test('a service that wants points opens the notice, and whoever leaves to buy some goes on where they were', async () => {
  const refusal = { field: 'createTradeRequest', message: 'Insufficient Prepaid Point balance.' }
  // Two failures, because the form is sent twice: once before the visit to the shop and once after
  // it. The second notice shows that the restored form can really be sent.
  await control('graphql/fail', { ...refusal, times: 2 })
  const page = await openAs('member', requestPath('trade-circle'))
  await chooseSerial(page, '#0001')
  await chooseItem(page, 'サイン入りポスター')
  await message(page).fill(tenLetters)
  await press(page, 'トレードを申請する')
  await see(page, 'ポイント不足')
  await page.getByRole('dialog').getByRole('link', { name: 'ポイントを購入' }).click()
  await titled(page, 'ポイントチャージ')
  await press(page, '戻る')
  await expect.poll(() => message(page).inputValue()).toBe(tenLetters)
  await see(page, 'サイン入りポスター')
  await press(page, 'トレードを申請する')
  await see(page, 'ポイント不足')
})

test('the parties page through their messages and write; a third user only reads', async () => {
  const path = '/myTrade/trade-in_progress'
  const page = await openAs('collector', path)
  await expect
    .poll(async () => {
      // The key is pressed anew on each try, as every arrival at the end may bring further
      // messages, until all 40 are there.
      await page.keyboard.press('End')
      return page.locator('article').count()
    })
    .toBe(40)
  const field = page.getByPlaceholder('コメントを入力')
  await press(page, 'メッセージを送る')
  await page.getByRole('button', { name: 'メッセージを送る' }).tap()
  await field.waitFor({ state: 'detached' })
  await press(page, 'メッセージを送る')
  await field.fill('いかがでしょう')
  await control('graphql/fail', { field: 'createTradeComment', userMessage: '混み合っています' })
  await press(page, '送信')
  await see(page, '混み合っています')
  await press(page, '送信')
  await page.locator('article').first().getByText('いかがでしょう').waitFor()
  await button(page, '申請をキャンセルする').waitFor()

  const third = await openAs('fan', path)
  await see(third, 'たくみさんの承認待ちです')
  expect(await third.locator('.BaseLayout button').count()).toBe(1)
  expect(await third.getByText('保有').count()).toBe(0)
})

test('a failure is no empty list, and no failed acceptance when it only follows one', async () => {
  const page = await openAs('trader', '/myTrade')
  await cards(page).first().waitFor()
  const restore = await serviceAway(page)
  // While the service is away the tab must show an alert and not the text for an empty list. That
  // text is right only after the restore, when the answer has come.
  await page.getByRole('tab', { name: '申請した' }).click()
  await page.getByRole('alert').waitFor()
  expect(await page.getByText('トレードはありません').count()).toBe(0)
  await restore()
  await see(page, 'トレードはありません')

  await page.goto('/myTrade/trade-in_progress')
  await see(page, 'たくみさんの承認待ちです')
  await press(page, 'トレードする')
  const refetch = await slowAnswer(page, 'MyTradeDetail')
  await press(page, 'トレードする')
  // The page asks for the trade anew once its acceptance has gone through. Ordering the failure
  // only now makes it hit this refetch and not the acceptance.
  await refetch.asked
  expectFault('Ordered failure')
  await control('graphql/fail', { field: 'tradeNegotiation' })
  // The wait is set up before the release, or the answer could pass unnoticed.
  const answered = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('MyTradeDetail'),
  )
  refetch.release()
  await answered
  await titled(page, '成立したトレード')
  expect(await page.getByRole('alert').or(button(page, 'トレードする')).count()).toBe(0)
})

test('a serial that has gone into another trade is refused, and no longer offered', async () => {
  const [late, first] = [
    await openAs('collector', requestPath('trade-square')),
    await openAs('collector', requestPath('trade-square')),
  ]
  for (const page of [late, first]) await chooseSerial(page, '#0001')
  await chooseItem(late, '黒い線')
  await chooseItem(first, '黄色いアーチ')
  await chooseSerial(first, '#0002')
  // The order decides the outcome: the first page takes #0001, and the late one, which chose it
  // while it was still free, is refused.
  for (const page of [first, late]) {
    await message(page).fill(tenLetters)
    await press(page, 'トレードを申請する')
    await see(page, page === first ? 'トレードを申請しました' : 'このアイテムはトレードできません')
  }
  for (const title of ['提供するアイテム', '提供するアイテム', 'シリアルナンバーを選択']) {
    await press(late, '戻る')
    await titled(late, title)
  }
  // #0003 proves that the serials are shown again. Without it, #0001 could be missing merely
  // because nothing had been drawn yet.
  await see(late, '#0003')
  await drawAll(late)
  await late.getByText('#0001', { exact: true }).waitFor({ state: 'detached' })
})

test('a card that the other has taken leaves the own items', async () => {
  const asker = await openAs('collector', '/myOwnedItems')
  // A locator searches anew at each use, so this one still works after the page has gone elsewhere
  // and come back.
  const given = asker.getByText('黒い線')
  await given.waitFor()
  await asker.goto(requestPath('trade-circle'))
  await fillIn(asker)
  await press(asker, 'トレードを申請する')
  const asked = await openAs('trader', await openSentTrade(asker))
  await press(asked, 'トレードする')
  await press(asked, 'トレードする')
  await titled(asked, '成立したトレード')
  await asker.goto('/myOwnedItems')
  await see(asker, '赤い円')
  await drawAll(asker)
  await given.waitFor({ state: 'detached' })
})
