/*
 * Redeems codes for items, gacha tickets and bundles in a real browser, and checks what the page
 * shows against what the service has recorded. The visitor journeys open the code's path, are sent
 * through sign-up or login, and must come back to that same path before they claim. Most claims
 * are made while the service loses, delays or fails its answer, so that success has to be
 * established some other way than by the reply. The disturbances are set up before the press they
 * are meant for; afterwards they would come too late.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, login, openBrowser, press } from '../browser'
import { askService, loseAnswer, slowAnswer, watchOperations } from '../service'
import { enterCode, fillSignUp, newAddress, passTutorial } from '../steps/accounts'
import { button, follow } from '../steps/page'

const { openAs, openPage } = openBrowser()

const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true })
const see = (page: Page, text: string) => page.getByText(text).last().waitFor()

const ticketId = 'organization:demoOrganization0001'
const itemCode = (id: string) => `/items/code-card/serials/${id}`
const ticketCode = (id: string) => `/gachaTickets/${ticketId}/serials/${id}`

async function signInOnTheWay(path: string, signUpText: string) {
  const page = await openPage(path)
  await press(page, signUpText)
  await page.waitForURL('**/top')
  await page.getByText('ログイン').first().click()
  await login(page)
  // The pathname is decoded before it is compared, because the colon in ticketId may come back
  // percent-encoded.
  await page.waitForURL((url) => decodeURIComponent(url.pathname) === path)
  return page
}

/**
 * Reads the balance of the account 'fan' past the page. The difference taken by the ticket journey
 * holds only while login signs in that same account.
 */
async function gachaTickets() {
  const query = `{ user { gachaTicket(id: "${ticketId}") { available } } }`
  return (await askService<{ user: { gachaTicket: { available: number } } }>('fan', query)).user.gachaTicket
    .available
}

test('a visitor redeems an item, and gets the unit of the code', async () => {
  const page = await signInOnTheWay('/items/code-shirt/serials/second-unit', '会員登録してアイテムを取得する')
  const sent = watchOperations(page)
  await press(page, 'アイテムを取得する')
  await loseAnswer('obtainSerial')
  await doublePress(button(page, '取得する'))
  await link(page, 'アイテムを確認する').click()
  await page.waitForURL('**/ownedItems/code-shirt?skuId=sku2-code-shirt')
  await see(page, '所有数')
  // Two presses and a lost answer still make one mutation: the page may find out what became of
  // the claim, but not send it again.
  expect(sent.count('ObtainSerial')).toBe(1)
  await page.goBack()
  expect(await button(page, '現在、取得できません').isDisabled()).toBe(true)
})

test('a visitor redeems gacha tickets, and goes on to the home', async () => {
  const before = await gachaTickets()
  const page = await signInOnTheWay(ticketCode('fresh'), '会員登録してチケットを取得する')
  await see(page, 'x3')
  await press(page, 'ガチャチケットを取得する')
  await loseAnswer('obtainGachaTicketSerial')
  await doublePress(button(page, '取得する'))
  await link(page, 'TOPページへ').click()
  await page.waitForURL('**/home')
  // Measured against the balance before, so the starting number doesn't matter. With 5 tickets at
  // first it must be 8; a code counted twice would give 11.
  expect(await gachaTickets()).toBe(before + 3)
})

test('a newcomer who signs up for a bundle has it before them again', async () => {
  const page = await openPage('/itemMulti/fresh')
  await press(page, '会員登録してアイテムを獲得する')
  await follow(page, '新しくはじめる')
  const email = newAddress()
  await fillSignUp(page, email)
  await enterCode(page, email)
  await passTutorial(page)
  await page.waitForURL('**/itemMulti/fresh')
  await button(page, 'アイテムを獲得する').waitFor()
})

test('a bundle is complete only once it is claimed', async () => {
  const page = await signInOnTheWay('/itemMulti/fresh', '会員登録してアイテムを獲得する')
  await page.goto('/itemMulti/fresh/complete')
  await press(page, 'アイテムを獲得する')
  await loseAnswer('obtainMultiItemSerials')
  // Nor can the service say at first whether it was claimed.
  const question = await slowAnswer(page, 'QRcodeGetItemMulti')
  await doublePress(button(page, '獲得する'))
  await question.asked
  // The failure is set while the question is held, so the page first hears an error and must ask
  // again before it may speak of success.
  await control('graphql/fail', { field: 'multiItemSerials', code: 'INTERNAL_SERVER_ERROR' })
  question.release()
  await see(page, 'アイテムを獲得しました')
  await page.reload()
  await see(page, '×2')
})

test.each([
  [itemCode('expired'), 'アイテムを取得する', '有効期限が切れています'],
  [itemCode('unknown'), 'アイテムを取得する', 'このQRコードは無効です'],
  [ticketCode('expired'), 'ガチャチケットを取得する', '有効期限が切れています'],
])('%s is refused, and the question stays', async (path, claim, refusal) => {
  const page = await openAs('fan', path)
  await press(page, claim)
  await press(page, '取得する')
  await see(page, refusal)
  await button(page, '取得する').waitFor()
  expect(await page.getByText('取得しました').count()).toBe(0)
})

test('a claim that never arrived is no success when somebody else has spent the code', async () => {
  const page = await openAs('fan', itemCode('spare'))
  await see(page, '会場限定カード')
  await press(page, 'アイテムを取得する')
  const answer = await slowAnswer(page, 'ObtainSerial')
  await press(page, '取得する')
  // Another account spends the code while the fan's own claim is held back. The code is then used,
  // but not by the fan.
  await askService('new', 'mutation { obtainSerial(itemId: "code-card", serialId: "spare") { id } }')
  await loseAnswer('obtainSerial')
  answer.release()
  // Either message is honest here: the result could not be confirmed, or the code is already used.
  await page.getByText(/結果を確認できませんでした|すでに使用されています/).waitFor()
  expect(await page.getByText('取得しました').count()).toBe(0)
})
