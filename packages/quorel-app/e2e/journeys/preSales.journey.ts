/*
 * Leads fans through a first-come, first-served sale: choosing a ticket, agreeing, giving personal
 * details where the sale wants them, confirming and paying. The choice arrives by query or by
 * pressing through the sheet, and is kept in local storage, where the confirmation finds it after
 * a reload or in another window. Orders are counted in the service before and after, so a test
 * doesn't depend on what the fan has bought earlier. Failures, lost answers and held answers are
 * arranged right before the step they should hit.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, login, openBrowser, pathOf, press } from '../browser'
import {
  askService,
  changeAnswer,
  loseAnswer,
  ordersOf,
  serviceAway,
  slowAnswer,
  watchOperations,
} from '../service'
import { codeFor } from '../steps/accounts'
import { see } from '../steps/page'

const { openAs, openPage } = openBrowser()

const sale = (id: string, query = '') => `/preSales/presale-${id}/firstComeFirstServed${query}`
/**
 * Starts a test with the choice made: two standing tickets at ¥5,000, so ¥10,000 before fees.
 */
const standing = '?itemId=presale-standing&quantity=2'
const purchase = 'PurchaseFirstComeFirstServed'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const orderCount = async () => (await ordersOf('fan')).length

/**
 * Returns after the press without waiting for the next page. Callers wait for a button or text of
 * the confirmation, or for the details form.
 */
async function agree(page: Page) {
  await page.getByRole('checkbox').check()
  await press(page, '購入内容の確認に進む')
}

/**
 * Gives the amounts in the order shown, the total last. The pattern takes the full-width ￥ of this
 * region; the price per ticket is written with the narrow ¥.
 */
async function amounts(page: Page) {
  const text = await page.getByRole('region', { name: 'お支払い総額' }).textContent()
  return text?.match(/￥[\d,]+/g)
}

async function enterCode(page: Page, to: string) {
  const field = page.getByPlaceholder('6桁の認証コードを入力')
  await field.waitFor()
  await field.fill(await codeFor(to))
  await press(page, '認証')
}

test('a fan buys three tickets by card, once, however often the button is pressed', async () => {
  const stock = async () => {
    const query = '{ item(id: "presale-standing") { ownedCount purchasedNumber } }'
    return (await askService<{ item: { ownedCount: number; purchasedNumber: number } }>('fan', query)).item
  }
  // Taken before the purchase, as the checks at the end are relative to these numbers. Only
  // ownedCount is compared outright and needs a fan who owns none of these tickets yet.
  const [before, orders] = [await stock(), await orderCount()]
  const page = await openAs('fan', sale('open'))
  const sent = watchOperations(page)
  await press(page, 'チケットを選択する')
  await button(page, /スタンディング/).click()
  await page.getByRole('combobox').click()
  await page.getByRole('option', { name: '3' }).click()
  await press(page, '次へ')
  await see(page, '¥5,000/3枚')
  await agree(page)
  // Three tickets at 5,000 make 15,000. The 300 is the same for any quantity in these tests, while
  // the 600 grows by 200 per ticket; the total is 15,900, which is also the price sent.
  expect(await amounts(page)).toEqual(['￥15,000', '￥300', '￥600', '￥15,900'])

  const slow = await slowAnswer(page, purchase)
  await doublePress(button(page, '購入する'))
  await slow.asked
  // Unlike click, dispatchEvent doesn't wait for the button to be enabled, so a third event
  // reaches it while the purchase is still unanswered.
  await button(page, '購入する').dispatchEvent('click')
  slow.release()
  await see(page, 'ご注文が完了しました。')
  expect(sent.variablesOf(purchase)).toEqual([
    {
      inputs: {
        preSaleId: 'presale-open',
        itemId: 'presale-standing',
        count: 3,
        price: 15_900,
        isKonbini: false,
      },
    },
  ])
  expect(await stock()).toEqual({ ownedCount: 3, purchasedNumber: before.purchasedNumber + 3 })

  await page.goBack()
  await button(page, 'チケットを選択する').waitFor()
  // The purchase has used up the choice, so the confirmation has nothing to show and leads back to
  // the sale.
  await page.goto(`${sale('open')}/confirmation`)
  await page.waitForURL(`**${sale('open')}`)
  expect(await orderCount()).toBe(orders + 1)
})

test('what another window or an earlier visit has bought is not bought again; another sale there changes nothing', async () => {
  const orders = await orderCount()
  const page = await openAs('fan', sale('open', standing))
  await agree(page)
  await button(page, '購入する').waitFor()
  // Both windows share one storage, so the second finds the choice without a query in its address.
  const other = await page.context().newPage()
  await other.goto(`${sale('open')}/confirmation`)
  await button(other, '購入する').waitFor()

  const slow = await slowAnswer(page, purchase)
  await press(page, '購入する')
  await slow.asked
  // The purchase is under way while its page is left and entered again. The confirmation must
  // still report the result once the answer is released.
  await page.goBack()
  await button(page, '購入内容の確認に進む').waitFor()
  await page.goForward()
  slow.release()
  await see(page, '購入手続きが完了しました。')
  // Each window still offers the button, but pressing it must discover that the choice is spent
  // and return to the sale, leaving a single new order.
  for (const window of [page, other]) {
    await press(window, '購入する')
    await see(window, 'この内容は購入済みか、変更されています。')
    await button(window, 'チケットを選択する').waitFor()
  }
  expect(await orderCount()).toBe(orders + 1)

  await page.goto(sale('open', standing))
  await agree(page)
  await button(page, '購入する').waitFor()
  // Opening another sale in the second window must not disturb the choice waiting in the first,
  // whose purchase goes through.
  await other.goto(sale('konbini'))
  await button(other, 'チケットを選択する').waitFor()
  await press(page, '購入する')
  await see(page, 'ご注文が完了しました。')
})

test('two windows of one sale buy another ticket each', async () => {
  const orders = await orderCount()
  const seats = '?itemId=presale-seats&skuId=sku4-presale-seats&quantity=1'
  const page = await openAs('fan', sale('open', standing))
  await agree(page)
  await button(page, '購入する').waitFor()
  const other = await page.context().newPage()
  // A plain file of the same origin gives access to the storage while the application isn't
  // running and so can't write the choice back.
  await other.goto('/robots.txt')
  // The choice of the first window would be offered.
  await other.evaluate(() => localStorage.removeItem('CapacitorStorage.preSaleLotteryApplicationInput'))
  await other.goto(sale('open', seats))
  await agree(other)
  await button(other, '購入する').waitFor()
  // The second window has stored its own choice since, yet the first must still buy what it shows.
  // Two more orders prove that neither purchase was taken for a repeat of the other.
  for (const window of [page, other]) {
    await press(window, '購入する')
    await see(window, 'ご注文が完了しました。')
  }
  expect(await orderCount()).toBe(orders + 2)
})

test('a ticket that is withdrawn during the confirmation says so, and offers no further try', async () => {
  const page = await openAs('fan', sale('open', standing))
  await agree(page)
  // Set after the agreement, so that the sale itself loads normally and the ticket vanishes at the
  // purchase. This code ends the matter, whereas other refusals leave the button for another try.
  await control('graphql/fail', { field: 'purchaseItemImmediately', code: 'NOT_FOUND' })
  await press(page, '購入する')
  await see(page, '提供が終了したため、お手続きできません。')
  expect(await button(page, '購入する').count()).toBe(0)
})

test('the way to pay that was chosen is the one that is charged, also after a step back', async () => {
  const page = await openAs('fan', sale('open', standing))
  await page.getByRole('radio', { name: 'コンビニ決済' }).check()
  // The second round doesn't touch the radio button, so the way to pay must survive the step back.
  // It shows in the amounts: 10,000 + 300 + 400 + 200 = 10,900, where the last 200 is added for
  // the convenience store.
  for (const _ of ['first', 'again']) {
    await agree(page)
    await button(page, '購入する').waitFor()
    expect(await amounts(page)).toEqual(['￥10,000', '￥300', '￥400', '￥200', '￥10,900'])
    await page.goBack()
  }
})

test('an order for the convenience store is complete once it is paid', async () => {
  const page = await openAs('fan', sale('open', standing))
  await page.getByRole('radio', { name: 'コンビニ決済' }).check()
  await agree(page)
  await press(page, '購入する')
  await see(page, '期限までに決済を行ってください。')
  const status = await page.getByRole('link', { name: '決済状況を確認する' }).getAttribute('href')
  // The last part of the status link is the order's id, which the service needs to mark it as
  // paid.
  await control('graphql/pay', { id: status?.split('/').pop() })
  await page.reload()
  await see(page, 'ご注文が完了しました。')
})

test('a refusal is told in its own words, a lost answer is none, and the next press pays nothing more', async () => {
  const orders = await orderCount()
  const page = await openAs(
    'fan',
    sale('open', '?itemId=presale-seats&skuId=sku4-presale-seats&quantity=1000'),
  )
  // The link asks for 1000 tickets and the page settles on one. The ticket itself is free, but the
  // fees still apply: 0 + 300 + 200 = 500.
  await see(page, '¥0/1枚')
  await agree(page)
  expect(await amounts(page)).toEqual(['￥0', '￥300', '￥200', '￥500'])

  // The first error has no metadata and the second holds the message for the fan. The page has to
  // get past the null and prefer that message to the general 失敗しました.
  const errors = [{ metadata: null }, { metadata: [{ userMessage: 'ただいま混み合っています' }] }]
  await control('graphql/fail', { field: 'purchaseItemImmediately', userMessage: '失敗しました', errors })
  await press(page, '購入する')
  await see(page, 'ただいま混み合っています')

  // This order is placed although its answer is lost. The next press ends in success with the
  // count up by one, so it found the existing order and didn't add another.
  await loseAnswer('purchaseItemImmediately')
  await press(page, '購入する')
  await see(page, '結果を確認できませんでした。')
  await press(page, '購入する')
  await see(page, 'ご注文が完了しました。')
  expect(await orderCount()).toBe(orders + 1)
})

test('a fan without any data passes every step with the choice intact, reloading each', async () => {
  const page = await openAs('new', sale('personal'), desktop)
  // Reloading at each step throws away the state in memory, so whatever the next step needs must
  // have been stored.
  const reloadAt = async (path: string) => {
    await page.waitForURL(`**${path}`)
    await page.reload()
  }
  await press(page, 'チケットを選択する')
  await button(page, /1階 指定席/).click()
  await button(page, /前方ブロック.*残りわずか/).click()
  await see(page, '（2枚まで）')
  await press(page, '次へ')
  await see(page, '¥8,500/1枚')
  await page.reload()
  await page.getByRole('checkbox').check()
  // Consent alone isn't enough: the button stays disabled while this fan has given neither a way
  // to pay nor a name.
  expect(await button(page, '購入内容の確認に進む').isDisabled()).toBe(true)
  await page.getByRole('radio', { name: 'コンビニ決済' }).check()
  await page.getByLabel('氏名').fill('青井 葵')
  await agree(page)

  await reloadAt('/lotteryUserInfo')
  await page.getByLabel('氏名').fill('青井 葵')
  await page.getByLabel('生年月日').fill('2000/04/01')
  await page.getByLabel('電話番号').fill('+81 80-1111-2222')
  // The gender is left out on purpose, to see that the form names the gap and stays where it is.
  await press(page, '次へ')
  await see(page, '選択してください')
  await page.getByRole('radio', { name: '女性' }).check()
  await press(page, '次へ')
  // The international form is turned into the local one: +81 80-1111-2222 becomes 080-1111-2222.
  // The code is then looked up under the same digits without hyphens.
  await see(page, '080-1111-2222')
  await press(page, '認証する')

  await reloadAt('/sms-verification')
  await enterCode(page, '08011112222')

  await reloadAt('/lotteryDeliveryInfo')
  const address = { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '1-2-3' }
  for (const [name, value] of Object.entries(address)) await page.locator(`[name=${name}]`).fill(value)
  await press(page, '登録')

  await reloadAt('/confirmation')
  await see(page, '前方ブロック')
  // One ticket for 8,500, then 300, 200 for the single ticket and 200 for the convenience store:
  // 9,200 in all.
  expect(await amounts(page)).toEqual(['￥8,500', '￥300', '￥200', '￥200', '￥9,200'])
  expect(await askService('new', '{ user { fullName gender birthday isPhoneNumberVerified } }')).toEqual({
    user: {
      fullName: '青井 葵',
      gender: 'female',
      birthday: Date.parse('2000-04-01T00:00+09:00'),
      isPhoneNumberVerified: true,
    },
  })

  // Without the order, the page can't know that it is still to be paid.
  await control('graphql/fail', { field: 'userCartTransactionOrder', userMessage: '読み込めませんでした' })
  await press(page, '購入する')
  await see(page, '読み込めませんでした')
  await button(page, '購入した商品を確認する').waitFor()
  expect(await page.getByText('ご注文が完了しました。').count()).toBe(0)
  // The order can be read this time, and the page shows the deadline for paying instead of
  // claiming completion.
  await page.reload()
  await see(page, /支払い期限：\d{4}\/\d\d\/\d\d/)
})

test('an application that was given up at its code does not catch a later verification', async () => {
  const page = await openAs('fan', sale('personal', standing), desktop)
  await see(page, '¥5,000/2枚')
  await page.goto('/preSales/presale-personal/setting/lotteryUserInfo')
  // The form fills itself from the profile. Typing before that has happened risks the number being
  // overwritten.
  await expect.poll(() => page.getByLabel('氏名').inputValue()).not.toBe('')
  await page.getByLabel('電話番号').fill('08033334444')
  await press(page, '次へ')
  await press(page, '認証する')
  await page.waitForURL('**/sms-verification')

  // The same number is verified again, now from the settings. If the abandoned application were
  // still remembered as the place to return to, the code would lead back into the sale.
  await page.goto('/setting/userInfo')
  await press(page, '登録')
  await press(page, '認証する')
  await enterCode(page, '08033334444')
  await page.waitForURL((url) => !url.pathname.includes('sms-verification'))
  expect(pathOf(page)).not.toContain('preSales')
})

test('a good code is not asked for again when the sale cannot be fetched after it', async () => {
  const page = await openAs('fan', sale('personal', standing), desktop)
  await see(page, '¥5,000/2枚')
  await page.goto('/preSales/presale-personal/setting/lotteryUserInfo')
  await expect.poll(() => page.getByLabel('氏名').inputValue()).not.toBe('')
  await page.getByLabel('電話番号').fill('08055556666')
  await press(page, '次へ')
  await press(page, '認証する')
  await page.waitForURL('**/sms-verification')

  // Set once the code page is open, so the failure hits the fetch that follows the verification
  // and not an earlier one.
  await control('graphql/fail', { field: 'preSale' })
  await enterCode(page, '08055556666')
  // Pressing on is all it takes, without a second code: the number stayed verified although the
  // fetch failed.
  await press(page, '次へ')
  await button(page, '購入する').waitFor()
})

test('an access link opens a restricted sale from its first request on, and a wrong token does not', async () => {
  const link = { clientId: 'demo-client', token: 'demo-token' }
  const page = await openAs('fan', '/home')
  const sent = watchOperations(page)
  await page.goto(sale('link', `${standing}&${new URLSearchParams(link)}`))
  await agree(page)
  await button(page, '購入する').waitFor()
  // One entry per operation, with the link's values in it, rules out an earlier attempt without
  // them that was repeated after a refusal.
  for (const operation of ['FirstComeFirstServedDetail', 'FirstComeFirstServedConfirmation'])
    expect(sent.variablesOf(operation)).toEqual([{ id: 'presale-link', ...link }])

  // The sale is stored on the device by now.
  await page.goto(sale('link', '?clientId=demo-client&token=wrong'))
  await see(page, '403 Forbidden')
  await see(await openPage(sale('link')), '403 Forbidden')
})

test('nothing can be bought before the sale has loaded, nor a ticket that is not in it, nor in a way that nobody knows', async () => {
  const page = await openAs('fan', sale('open', standing))
  await page.getByRole('checkbox').check()
  // The connection goes after the sale page has loaded and before the confirmation asks for its
  // data. The button must be missing until then and appear by itself when the service returns.
  const serviceBack = await serviceAway(page)
  await press(page, '購入内容の確認に進む')
  await page.getByRole('alert').waitFor()
  expect(await button(page, '購入する').count()).toBe(0)
  await serviceBack()
  await button(page, '購入する').waitFor()

  // Edits the stored choice as text, replacing the first match, and reloads the confirmation.
  // Since the choice no longer fits, the page must go back to the sale.
  const reloadWith = async (...change: [from: string, to: string]) => {
    await page.evaluate(
      ([key, from, to]) => {
        localStorage[key] = localStorage[key].replace(from, to)
      },
      ['CapacitorStorage.preSaleLotteryApplicationInput', ...change] as const,
    )
    await page.reload()
    await page.waitForURL(`**${sale('open')}`)
  }
  // A newer service names ways that this client lacks.
  await changeAnswer<{ preSale: { paymentMethods: string[] } }>(
    page,
    'FirstComeFirstServedDetail',
    ({ preSale }) => {
      preSale.paymentMethods = ['bank_transfer', 'credit_card']
    },
  )
  // The sale does list bank_transfer, but the client doesn't know it. The stored choice is
  // dropped, and agreeing works without picking a way to pay, so one that the client knows has
  // taken its place.
  await reloadWith('credit_card', 'bank_transfer')
  await agree(page)
  await button(page, '購入する').waitFor()
  // A ticket that the sale doesn't contain can't be replaced by a guess, so the fan has to choose
  // again.
  await reloadWith('presale-standing', 'store-pre-sale')
  await button(page, 'チケットを選択する').waitFor()
})

test('a visitor keeps the choice and the link through the login and the way to a card', async () => {
  const page = await openPage(sale('link', '?clientId=demo-client&token=demo-token'))
  await press(page, 'チケットを選択する')
  await button(page, /2階 指定席/).click()
  await press(page, '次へ')
  await press(page, '登録')
  await page.getByRole('dialog').getByText('ログイン', { exact: true }).click()
  await login(page, 'new@example.com')
  await see(page, '¥6,500/1枚')
  // Signed in, the same button now leads out of the sale to register a card. Going back must
  // restore the ticket, and also the link's access, without which this sale answers 403.
  await press(page, '登録')
  await page.waitForURL((url) => !url.pathname.includes('preSales'))
  await page.goBack()
  await see(page, '¥6,500/1枚')
})
