/*
 * Journeys through the profile and items of another user, and through missions that are claimed
 * with owned items. Each test opens its own page, signed in as the fan or not at all, and finds
 * elements by Japanese label, role or address. Outcomes are read from the screen, from the
 * operations that watchOperations has recorded, and from the ticket balance that the service
 * itself reports. The balance is compared with a value read at the start of the same test, so no
 * fixed starting amount is assumed.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { doublePress, moveTo, openBrowser, pathOf, press } from '../browser'
import { askService, changeAnswer, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'

const { openAs, openPage } = openBrowser()

const profile = '/userProfile/member1x00000000000000000000'
const notFound = '404 Not Found'

/**
 * A click on a locator that matches several elements is refused, so the first of the links with
 * this name is taken.
 */
const link = (page: Page, name: string) => page.getByRole('link', { name }).first()
/**
 * Finds the label by either of its two words and reads the text of its parent, where the count
 * follows the label. Callers therefore match at the end of the text, as with /2$/.
 */
const possession = (page: Page) =>
  page
    .getByText(/^(所持|保有)/)
    .locator('..')
    .innerText()
const loginPrompt = (page: Page) => page.getByRole('dialog').getByText('ログイン').first()

test('from an owner table to the trade request', async () => {
  const page = await openAs('fan', '/ownedItems/shown-free/information')
  await page.locator(`a[href="${profile}"]`).first().click()
  await link(page, '一覧へ').click()
  await page.getByRole('heading', { name: '所有アイテム一覧' }).waitFor()
  await link(page, '朝の習作').click()
  await page.getByRole('heading', { name: '朝の習作' }).waitFor()
  expect(await possession(page)).toMatch(/2$/)
  await press(page, 'トレード')
  await page.waitForURL('**/items/shown-free/requestTrade')
})

test('looking at another fan leaves the own places and counts as they were', async () => {
  const page = await openAs('fan', '/userProfile/fan0000000000000000000000000')
  const places = () => page.locator('section', { hasText: '参加中のキャンペーン' }).last().innerText()
  // The section is read once without polling, so the profile has to be on screen first.
  await link(page, '一覧へ').waitFor()
  const before = await places()
  await moveTo(page, '/ownedItems/profile-wallpaper-1/nftItems')
  await page.getByText('#0001').waitFor()

  await moveTo(page, profile)
  await page.getByText('@member_1').waitFor()
  // The two profiles must differ here. Otherwise the comparison at the end would pass even if the
  // other fan's data had replaced the own.
  expect(await places()).not.toBe(before)
  await link(page, '一覧へ').click()
  await page.getByRole('button', { name: '入手順' }).waitFor()
  await link(page, '季節の壁紙 1').click()
  await page.getByRole('heading', { name: '季節の壁紙 1' }).waitFor()

  // From here on the pages have to show what the app kept from the first visits. Own data that was
  // overwritten while looking at the other fan would come to light now.
  await serviceAway(page)
  await moveTo(page, '/ownedItems/profile-wallpaper-1/nftItems')
  await page.getByText('#0001').waitFor()
  await moveTo(page, '/userProfile/fan0000000000000000000000000')
  await expect.poll(places).toBe(before)
})

// Each row holds the item's path below the other user's items, the count that the page has to end
// with, and the words of the reason that トレード brings up. The second row picks a variant through
// skuId.
test.each([
  ['shown-protected', /1$/, 'プロテクトに設定しているアイテムは'],
  ['shown-units?skuId=sku2-shown-units', /2$/, 'SKUが設定されているアイテムは'],
])('%s says why it is not traded', async (item, count, reason) => {
  const page = await openAs('fan', `${profile}/ownedItems/${item}`)
  expect(await possession(page)).toMatch(count)
  await press(page, 'トレード')
  await page.getByText(reason).waitFor()
})

test('a visitor looks, and is asked to log in for more', async () => {
  const page = await openPage(profile)
  await link(page, '一覧へ').click()
  await page.getByRole('button', { name: '入手順' }).waitFor()
  await link(page, '朝の習作').click()
  // The prompt is there on arrival, and each entry has to bring it back after it was closed. With
  // two entries it is awaited three times: on arrival, after the button and, below the loop, after
  // the link.
  for (const entry of [page.getByRole('button', { name: 'トレード' }), link(page, '情報')]) {
    await loginPrompt(page).waitFor()
    await page.keyboard.press('Escape')
    // Without this wait the old dialog could still cover the entry, and the next wait for the
    // prompt could be met by it.
    await loginPrompt(page).waitFor({ state: 'hidden' })
    await entry.click()
  }
  await loginPrompt(page).waitFor()
  // The last entry is a link, so the path shows that it asked for a login instead of navigating.
  expect(pathOf(page)).toBe(`${profile}/ownedItems/shown-free`)
})

test('only the service says that a user or an item is not there', async () => {
  const page = await openAs('fan', '/userProfile/nobody')
  await page.getByText(notFound).waitFor()
  for (const path of ['/userProfile/nobody/ownedItems', `${profile}/ownedItems/quest-sun`]) {
    await page.goto(path)
    await page.getByText(notFound).waitFor()
  }
  // Whether the viewer holds the item too may be refused, and the item is there all the same.
  const refusal = { data: null, errors: [{ message: 'No such holding' }] }
  // Object.assign overwrites data and errors of this one answer and leaves the page's other
  // operations alone.
  await changeAnswer(page, 'HasItemUserItemDetail', (_, answer) => Object.assign(answer, refusal))
  // The returned function ends the outage. The item page is still open then and has to recover
  // without a reload.
  const back = await serviceAway(page)
  for (const path of [profile, `${profile}/ownedItems/shown-free`]) {
    await moveTo(page, path)
    await page.getByRole('alert').waitFor()
    // count() does not wait, so the alert is awaited first. Before it, a count of 0 would say
    // nothing about how the page settles.
    expect(await page.getByText(/404|はありません/).count()).toBe(0)
  }
  await back()
  await page.getByRole('heading', { name: '朝の習作' }).waitFor()
})

const missions = '/artists/kanzaki000000000000000000000/itemMissions/quest-sun'
/**
 * Role names match by part of the text unless exact is set, so a mission whose title contains
 * another title would match as well.
 */
const card = (page: Page, name: string) => page.getByRole('article', { name, exact: true })
const claim = (page: Page, name: string) => card(page, name).getByRole('button')

async function tickets() {
  type Answer = { user: { gachaTicket: { available: number } } }
  return (
    await askService<Answer>(
      'fan',
      '{ user { gachaTicket(id: "organization:demoOrganization0001") { available } } }',
    )
  ).user.gachaTicket.available
}

test('a mission says what is lacking, and gives its tickets once', async () => {
  const before = await tickets()
  const page = await openAs('fan', missions)
  const sent = watchOperations(page)
  await claim(page, '太陽と月をもっと集めよう').click()
  await page.getByText('ミッション達成まで3枚のアイテムが不足しています。').waitFor()
  await press(page, 'OK')
  for (const over of ['はじめての太陽', '夏の太陽']) expect(await claim(page, over).isDisabled()).toBe(true)

  await loseAnswer('answerItemCollectMission')
  await doublePress(claim(page, '太陽と月をそろえよう'))
  await page.waitForURL(/quest-ready/)
  await page.goBack()
  await expect.poll(() => claim(page, '太陽と月をそろえよう').isDisabled()).toBe(true)
  // The count runs from the opening of the page, so it covers the claim that lacked items as well
  // as the double press.
  expect(sent.count('AnswerItemCollectMission')).toBe(2)
  // The mission gives two tickets. Granted twice, it would leave before + 4.
  expect(await tickets()).toBe(before + 2)
})

test('a mission without an end can be claimed, also by somebody who leaves meanwhile', async () => {
  const before = await tickets()
  const page = await openAs('fan', '/ownedItems/quest-sun')
  await page.locator(`a[href="${missions}"]`).click()
  expect(await card(page, '太陽を持っていよう').innerText()).not.toContain('有効期限')
  const answer = await slowAnswer(page, 'AnswerItemCollectMission')
  await claim(page, '太陽を持っていよう').click()
  // Fixes the order of events: the claim is under way before the page is left, and its answer is
  // let through afterwards.
  await answer.asked
  await page.goBack()
  answer.release()
  // The page that made the claim has been left, so the service is asked for the result. Coming
  // forward again must then find the button disabled.
  await expect.poll(tickets).toBe(before + 2)
  await page.goForward()
  await expect.poll(() => claim(page, '太陽を持っていよう').isDisabled()).toBe(true)
})

test('a mission names the item that it gives, and is not won from outside its area', async () => {
  const page = await openAs('fan', missions)
  const sent = watchOperations(page)
  // innerText may put a line break between the label and the item's name, which \s* allows for.
  expect(await card(page, '太陽を持って植物園へ').innerText()).toMatch(/報酬\s*月のカード/)
  await claim(page, '太陽を持って植物園へ').click()
  await page.locator('#gps-info-cell').waitFor()
  expect(await page.getByRole('button', { name: '獲得する' }).isDisabled()).toBe(true)
  // Pressing the card's button opens the view with the location cell. That alone must not send a
  // claim.
  expect(sent.count('AnswerItemCollectMission')).toBe(0)
})

test('the history opens what was acquired, in its variant', async () => {
  const page = await openAs('fan', '/manage/itemOrders')
  await page.locator('a[href*="?skuId="]').first().click()
  await page.waitForURL(/\/ownedItems\/[\w-]+\?skuId=sku\d-/)
})
