/*
 * Takes pickup tickets from the order to the hand-over and checks that a hand-over happens once
 * and that its status is shown truthfully. Most steps go through slide, which opens the confirming
 * dialog, and an OK that sends the mutation; watchOperations counts how often it left the page.
 * Refusals, lost or delayed answers and a broken connection are set up before the OK, and the test
 * then waits for the time of use or the status on the card.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { closed, drawAll, see } from '../steps/page'

const { openAs } = openBrowser()

/**
 * The same mutation under two names: the operation name is looked for in requests that the page
 * sends, the field name tells the service which answer to fail or lose.
 */
const operation = 'UseEventPickupTickets'
const field = 'useEventPickupTickets'
const ticketPath = (name: string) =>
  `/pickup/pickup-tour/collections/tour-goods/pickupUser/order-${name}-tour-goods`

const card = (page: Page, name: string) => page.locator(`a[href="${ticketPath(name)}"]`)
const timeOfUse = /使用日時 \d{4}/

/**
 * Enter works the button without a pointer. The wait lets callers press inside the dialog straight
 * away.
 */
async function slide(page: Page) {
  await page.getByRole('button', { name: '担当者操作ボタン' }).press('Enter')
  await page.getByRole('dialog').waitFor()
}

test('goods that were ordered for a time are found and handed over once', async () => {
  const { event } = await askService<{
    event: { eventCollections: { edges: { node: { pickupTime: { options: { time: number } }[] } }[] } }
  }>(
    'fan',
    '{ event(id: "pickup-event") { eventCollections { edges { node { ... on EventCollection { pickupTime { options { time } } } } } } } }',
  )
  // Each collection gets a different time: index 0 is the goods with option 1, index 1 the photos
  // with option 2. This relies on the service listing the goods first and offering at least three
  // times for the photos.
  const pickupTimes = event.eventCollections.edges.map(({ node }, index) => ({
    collectionId: index ? 'pickup-photos' : 'pickup-goods',
    pickupTime: new Date(node.pickupTime[index + 1]!.options.time).toISOString(),
  }))
  await askService('fan', 'mutation ($inputs: CheckoutCartInput!) { checkoutCart(inputs: $inputs) { id } }', {
    inputs: { cartId: 'cart-pickup', pickupTimes },
  })

  const page = await openAs('fan', '/pickup')
  const sent = watchOperations(page)
  await page.getByRole('link', { name: /会場物販.*次の受け取り時間/ }).click()
  await page.getByRole('link', { name: /受取待ち.*受取終了まで残り \d+分.*会場限定ポストカード×2$/ }).click()
  expect(await page.getByRole('region', { name: '受け取り商品' }).innerText()).toMatch(
    /ポストカード\s+¥\s*800\s+数量\D+2$/,
  )

  // The first dialog is closed without an answer, the second gets a double press. The count of 1
  // below therefore covers both: closing sends nothing, and two presses send one mutation.
  await slide(page)
  await page.getByRole('dialog').getByText('閉じる').click()
  await closed(page)
  await slide(page)
  await doublePress(page.getByRole('button', { name: 'OK' }))
  await see(page, timeOfUse)
  await closed(page)
  expect(sent.count(operation)).toBe(1)

  await page.goBack()
  const used = page.getByRole('link', { name: /^受取済み 会場限定グッズ/ })
  await used.waitFor()
  // The reload drops what the page held in memory, so the used status must be found again.
  await page.reload()
  await used.waitFor()
})

test('a card names each size without the cancelled copy; filters and history show their own tickets', async () => {
  const page = await openAs('fan', '/pickup/pickup-tour')
  expect(await card(page, 'running').innerText()).toContain(
    'ポスター×1、ツアーTシャツ(S)×2、ツアーTシャツ(L)×1',
  )
  await press(page, '期限切れ')
  await card(page, 'running').waitFor({ state: 'detached' })
  await card(page, 'expired').waitFor()
  await page.getByRole('link', { name: '過去の受け取り商品' }).click()
  await card(page, 'past-used').waitFor()
  // Zero would also be true of a list that isn't drawn to its end, so drawing comes before the
  // count.
  await drawAll(page)
  expect(await card(page, 'expired').count()).toBe(0)
})

test('a refusal keeps the question open, and a lost answer counts as the hand-over that it was', async () => {
  const page = await openAs('fan', ticketPath('expired'))
  const sent = watchOperations(page)
  await slide(page)
  // The refusal leaves the dialog open, which is why OK can be pressed again without another
  // slide. That second press hands the goods over although its answer is lost, so two mutations
  // are right: one refused, one done.
  await control('graphql/fail', { field, userMessage: '窓口が閉まっています' })
  await press(page, 'OK')
  await see(page, '窓口が閉まっています')
  await loseAnswer(field)
  await press(page, 'OK')
  await closed(page)
  await see(page, timeOfUse)
  expect(await page.getByText(/有効期限を過ぎています|結果を確認できませんでした/).count()).toBe(0)
  expect(sent.count(operation)).toBe(2)
})

test.each([
  ['soon', 'comes', '受取済み'],
  ['tomorrow', 'is lost', '結果を確認できませんでした'],
])(
  'the ticket %s, whose answer %s as the connection goes, ends as handed over',
  async (name, answer, shown) => {
    const page = await openAs('fan', ticketPath(name))
    const sent = watchOperations(page)
    await slide(page)
    if (answer === 'is lost') await loseAnswer(field)
    await serviceAway(page)
    // Playwright asks the route added last first. The hand-over goes straight to the network with
    // continue, while fallback leaves other requests to the routes set earlier, so the page can't
    // read the ticket again yet.
    await page.route('**/local/graphql', (route) =>
      route.request().postData()?.includes(operation) ? route.continue() : route.fallback(),
    )
    await press(page, 'OK')
    await see(page, shown)
    await expect.poll(() => sent.names().at(-1)).toBe('MyOwnedTicketDetail')
    // No event tells the page that the service is back.
    await page.unrouteAll()
    // The page has to try the read again by itself and find the ticket used. A count above 1 would
    // mean that it repeated the hand-over instead.
    await see(page, timeOfUse)
    expect(sent.count(operation)).toBe(1)
  },
)

test('going back before the answer leaves the list with the true status', async () => {
  const page = await openAs('fan', '/pickup/pickup-tour')
  const slow = await slowAnswer(page, operation)
  await card(page, 'running').click()
  await slide(page)
  await press(page, 'OK')
  // Going back any earlier could leave before the mutation was sent. While the answer is held the
  // card still says 受取待ち, and it must change after the release without a reload.
  await slow.asked
  await page.goBack()
  await card(page, 'running').getByText('受取待ち').waitFor()
  slow.release()
  await card(page, 'running').getByText('受取済み').waitFor()
})
