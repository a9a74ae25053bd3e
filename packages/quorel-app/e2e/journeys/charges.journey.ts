import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { formatAmount } from '#/shell/data/amounts'
import { demoUids } from '../../../local-services/accounts.ts'
import { control, doublePress, moveTo, openBrowser, pathOf, press } from '../browser'
import { balanceOf, changeAnswer, loseAnswer, slowAnswer, watchOperations } from '../service'
import { button, closed, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

let before: number
beforeEach(async () => {
  before = await balanceOf('fan')
})
const bought = async () => (await balanceOf('fan')) - before

const chargePath = '/wallet/prepaidPoint/charge'
const done = '500ポイントの購入が完了しました。'
const showsBalance = (page: Page, points: number) =>
  see(page.getByRole('main'), RegExp(`^(${points}|${formatAmount(points)})`))

const showsBalanceIn = (page: Page, points: number) => see(page.getByRole('main'), formatAmount(points))

async function choosePack(page: Page, price = '¥550') {
  await page.getByText(price, { exact: true }).click()
  return button(page, '購入する')
}

test('a double press sends one charge', async () => {
  const page = await openAs('fan', chargePath)
  const sent = watchOperations(page)
  await doublePress(await choosePack(page))
  await see(page, done)
  expect([sent.count('ChargePrepaidPoint'), await bought()]).toEqual([1, 500])
})

test('a token that the service refuses is renewed for the purchase, and for none that has been carried out', async () => {
  const page = await openAs('fan', chargePath)
  const sent = watchOperations(page)
  await control('graphql/fail', { field: 'chargePrepaidPoint', code: 'UNAUTHENTICATED' })
  await (await choosePack(page)).click()
  await see(page, done)
  expect([sent.count('ChargePrepaidPoint'), await bought()]).toEqual([2, 500])

  await changeAnswer(page, 'ChargePrepaidPoint', (_, answer) => {
    const path = ['chargePrepaidPoint', 'balance']
    answer.errors = [{ message: 'Who?', path, extensions: { code: 'UNAUTHENTICATED' } }]
  })
  await page.goto(chargePath)
  await (await choosePack(page)).click()
  await see(page, done)
  expect([sent.count('ChargePrepaidPoint'), await bought()]).toEqual([3, 1000])
})

test('a lost answer is told, and the next press gets it without paying again, also in another window', async () => {
  const page = await openAs('fan', chargePath)
  await loseAnswer('chargePrepaidPoint')
  await (await choosePack(page)).click()
  await see(page, '結果を確認できませんでした。')
  const other = await page.context().newPage()
  await other.goto(chargePath)
  await (await choosePack(other)).click()
  await see(other, done)
  await (await choosePack(page)).click()
  await see(page, '同じ内容の購入が完了したところです。')
  expect(await bought()).toBe(500)
})

test('points that were bought in another window can be paid with at once', async () => {
  const page = await openAs('fan', '/carts/cart-points/proceed')
  await showsBalanceIn(page, before)
  const other = await page.context().newPage()
  await other.goto(chargePath)
  await (await choosePack(other)).click()
  await see(other, done)
  await showsBalanceIn(page, before + 500)
})

test('a charge outlasts its page, and leaves the user where they have gone', async () => {
  const page = await openAs('fan', '/wallet')
  await showsBalance(page, before)
  await page.evaluate(() =>
    localStorage.setItem('CapacitorStorage.storeProceed', '{"purchaseType":"prepaid_point"}'),
  )
  await moveTo(page, '/carts/cart-points/confirm')
  const sent = watchOperations(page)
  const slow = await slowAnswer(page, 'checkoutCart')
  const order = page.locator('button', { hasText: '注文を確定する' })
  await order.click()
  await slow.asked
  await page.goBack()
  await showsBalance(page, before)
  await page.goForward()
  await order.getByRole('progressbar').waitFor()
  await order.dispatchEvent('click')
  await page.goBack()
  await showsBalance(page, before)
  slow.release()
  const [{ inputs }] = sent.variablesOf('checkoutCart') as [{ inputs: { totalPrice: number } }]
  await showsBalance(page, before - inputs.totalPrice)
  expect([pathOf(page), sent.count('checkoutCart')]).toEqual(['/wallet', 1])
})

test('whoever opens the page anew during a purchase is told how it ended, and where to see it', async () => {
  const page = await openAs('fan', '/wallet')
  await page.locator(`a[href="${chargePath}"]`).click()
  const slow = await slowAnswer(page, 'ChargePrepaidPoint')
  await (await choosePack(page)).click()
  await slow.asked
  await page.goBack()
  await showsBalance(page, before)
  await page.goForward()
  slow.release()
  await see(page, '購入手続きが完了しました。')
  await page.getByRole('link', { name: '確認する' }).click()
  await page.waitForURL('**/wallet/prepaidPoint/orders')
  expect(await bought()).toBe(500)
})

test('a purchase that a reload cuts off from its answer is told of once', async () => {
  const page = await openAs('fan', chargePath)
  const slow = await slowAnswer(page, 'ChargePrepaidPoint')
  await (await choosePack(page)).click()
  await slow.asked
  // Another window's purchase ends meanwhile, and with it only its own part of the note.
  const other = await page.context().newPage()
  await other.goto(chargePath)
  await (await choosePack(other, '¥1100')).click()
  await see(other, '1000ポイントの購入が完了しました。')
  await page.reload()
  const told = '前回の購入の結果を確認できませんでした。'
  await see(page, told)
  expect(await other.getByText(told).count()).toBe(0)
  await page.getByRole('link', { name: '確認する' }).click()
  await page.waitForURL('**/wallet/prepaidPoint/orders')
  await page.goto(chargePath)
  await page.getByText('¥550', { exact: true }).waitFor()
  expect(await page.getByText(told).count()).toBe(0)
})

test("a page that waits for the next one's code takes no input", async () => {
  const page = await openAs('fan', '/robots.txt')
  await page.route('**/PrepaidPointChargePage.*.js', () => {})
  await page.goto('/wallet')
  const way = page.locator(`a[href="${chargePath}"]`)
  await way.click({ trial: true })
  const canBePressed = await way.evaluate((link: HTMLElement) => {
    const { x, y, width, height } = link.getBoundingClientRect()
    const isHit = () => link.contains(document.elementFromPoint(x + width / 2, y + height / 2))
    const atFirst = isHit()
    link.click()
    return [atFirst, link.isConnected, isHit()]
  })
  expect(canBePressed).toEqual([true, true, false])
})

test.each([
  ['a question', () => openAs('artist', '/console/dashboard'), '/console/revenue', '振込申請を行う'],
  ['the login prompt', () => openPage('/top'), `/artists/${demoUids.artist}/home`, 'フォロー'],
])('%s goes with its page', async (_, open, path, name) => {
  const page = await open()
  await page.locator('.BaseLayout').first().waitFor()
  await moveTo(page, path)
  const sent = watchOperations(page)
  await press(page, name)
  await page.getByRole('dialog').waitFor()
  await page.goBack()
  await closed(page)
  expect(sent.mutations()).toEqual([])
})
