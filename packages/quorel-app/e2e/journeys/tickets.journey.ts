/*
 * Follows owned tickets through use at the entrance and through passing them on by link. The tests
 * change tickets held by the service, and some start from what an earlier one left behind, so
 * their order matters. Use goes from the ticket sheet over the staff knob to a confirmation, and
 * sharing goes from a single ticket's page to a link that another user opens. Lost, slow and
 * refused answers are placed in between to check that an action happens once and that the page
 * shows the true state afterwards.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, login, openBrowser, pathOf, phone, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { button, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

const card = (page: Page, name: string) => page.getByRole('checkbox', { name })
const knob = (page: Page) => button(page, '担当者操作ボタン')

async function showTicket(id: string) {
  const page = await openAs('fan', `/ownedItems/${id}`)
  await press(page, 'チケットを表示する')
  return page
}

/** With a finger that also slips downwards, on the turned sheet. */
async function dragKnob(page: Page) {
  // A trial click waits until the knob is visible and has stopped moving, without pressing it. The
  // box measured next is then its resting place.
  await knob(page).click({ trial: true })
  const box = (await knob(page).boundingBox())!
  // The touches are sent through the browser's debugging protocol, which ties this helper to
  // Chromium.
  const touch = await page.context().newCDPSession(page)
  // For a knob at x 300 and y 100, the finger starts at 326, 126 and after ten steps ends at 26,
  // 576.
  const at = (step: number) => [{ x: box.x + 26 - step * 30, y: box.y + 26 + step * 45 }]
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
  for (let step = 1; step <= 10; step += 1)
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step) })
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await see(page, '必ず担当者に操作してもらってください。')
  // The box from before the drag is returned so that a caller can check that the knob goes back
  // there.
  return box
}

test('of two tickets, the one that another phone has used is told apart after the refusal', async () => {
  const page = await showTicket('ticket-pair')
  await see(page, '2/2枚選択中')
  const used = { inputs: { items: [{ itemId: 'ticket-pair', serialIds: ['ticket-pair-serial-1'] }] } }
  // The ticket is used behind the page's back, so the page still offers both when the knob is
  // worked.
  await askService('fan', 'mutation ($inputs: UseTicketsInput!) { useTickets(inputs: $inputs) { id } }', used)
  await knob(page).press('Enter')
  await press(page, 'OK')
  await see(page, 'このチケットはすでに使用済みです')
  await expect.poll(() => card(page, 'A-1').isDisabled()).toBe(true)
  expect(await card(page, 'A-2').isEnabled()).toBe(true)
  // Puts the first ticket back, through the artist's account. The next test opens the same pair
  // and expects two usable tickets again.
  const undo = 'mutation ($inputs: UnuseTicketsInput!) { artistUnuseTickets(inputs: $inputs) { id } }'
  await askService('mizuki', undo, used)
})

test('of two tickets the selected one is used, once, even when the answer is lost', async () => {
  const page = await showTicket('ticket-pair')
  const sent = watchOperations(page)
  await see(page, '2/2枚選択中')
  // Both tickets start selected, so this click takes A-2 out and leaves A-1 to be used.
  await card(page, 'A-2').click()
  const start = await dragKnob(page)
  await page.getByRole('dialog').getByText('閉じる').click()
  // Closing the confirmation must bring the knob back to its starting place, or the second drag
  // would begin from the wrong position.
  await expect.poll(() => knob(page).boundingBox()).toEqual(start)

  await dragKnob(page)
  await loseAnswer('useTickets')
  await doublePress(button(page, 'OK'))
  await see(page, 'チケットを使用済みにしました')
  await see(page, '使用日時')
  // One operation in spite of the double press and the lost answer, and it names only the first
  // ticket.
  expect(sent.variablesOf('UseTickets')).toEqual([
    { inputs: { items: [{ itemId: 'ticket-pair', serialIds: ['ticket-pair-serial-1'] }] } },
  ])

  await page.reload()
  await press(page, 'チケットを表示する')
  await see(page, '1/1枚選択中')
  expect(await card(page, 'A-1').isDisabled()).toBe(true)
  expect(await card(page, 'A-2').isChecked()).toBe(true)
})

test('a through ticket is used day by day, and a day without seats leaves the way back', async () => {
  const page = await showTicket('ticket-through')
  const sent = watchOperations(page)
  const sheet = page.getByRole('dialog')
  const step = (name: string) => sheet.getByRole('button', { name })
  // The next day stays shut until the card has been clicked.
  expect(await step('次の日').isDisabled()).toBe(true)
  await card(page, 'A列 5番').click()
  await step('次の日').click()
  await knob(page).press('Enter')
  await press(page, 'OK')
  await see(page, '使用日時')
  // The second day is used while the first is left alone, so days need not be used in order.
  expect(sent.variablesOf('UseTickets')).toMatchObject([
    { inputs: { items: [{ throughTicketName: '2日目' }] } },
  ])

  await step('次の日').click()
  await see(page, '座席番号が割り当てられるまで')
  // Two steps back lead from the third day, which has no seat yet, to the first, whose ticket is
  // still selectable.
  await step('前の日').click()
  await step('前の日').click()
  await see(page, '1/1枚選択中')
})

test('without the service a known ticket is shown, and its use says at once that it needs a line', async () => {
  const page = await openAs('fan', '/ownedItems/ticket-seat')
  await see(page, '1階 C列 12番')
  // The ticket must have reached local storage before the service goes away, otherwise the reload
  // would have nothing to show.
  await page.waitForFunction(() => JSON.stringify(localStorage).includes('ticket-seat-serial-1'))
  await serviceAway(page)
  await page.reload()
  await press(page, 'チケットを表示する')
  await knob(page).press('Enter')
  await press(page, 'OK')
  await see(page.getByRole('alert'), 'ネットワークエラーが発生しました。')
  await see(page, '1/1枚選択中')
})

/**
 * Cuts the path out of the shared text, up to the next blank or line break. From text ending in
 * "/ticketDistribution/abc" it returns just that part, and it throws when no link is shown.
 */
const linkOn = async (page: Page) =>
  (await page.getByText('【分配受け取り用URL】').textContent())!.match(/\/ticketDistribution\/\S+/)![0]

test('a ticket goes from its owner to a friend, who alone can then show it', async () => {
  const owner = await openAs('fan', '/ownedItems/ticket-seat', {
    ...phone,
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  const issued = watchOperations(owner)
  await owner.getByRole('link', { name: '1階 C列 12番' }).click()
  // When the answer to the issue is lost, the page asks for the ticket again. Holding that
  // question back shows what the page claims in the meantime, and it must not offer a cancellation
  // yet.
  const answer = await slowAnswer(owner, 'TicketShareCopy')
  await loseAnswer('generateTicketDistributionLink')
  await doublePress(button(owner, '分配URLを発行する'))
  await answer.asked
  expect(await owner.getByText('分配キャンセル').count()).toBe(0)
  answer.release()
  await press(owner, 'コピーする')
  await see(owner, 'URLをコピーしました')
  const link = await linkOn(owner)
  // The copied text holds the link, a blank line and the expiry date, of which only the first
  // digits of the year are checked.
  expect(await owner.evaluate(() => navigator.clipboard.readText())).toContain(`${link}\n\n有効期限：20`)
  expect(issued.count('GenerateTicketDistributionLink')).toBe(1)

  const friend = await openPage(link, desktop)
  const received = watchOperations(friend)
  await press(friend, 'チケットを受け取る')
  await press(friend, 'ログイン')
  await login(friend, 'new@example.com')
  // Logging in has to return the friend to the same link, or the ticket could not be received.
  await friend.waitForURL(`**${link}`)
  await loseAnswer('receiveTicketDistribution')
  await doublePress(button(friend, 'チケットを受け取る'))
  await see(friend, 'チケットを受け取りました')
  await see(friend, 'さんより受取済')
  await press(friend, 'チケットを表示する')
  await see(friend, '1/1枚選択中')
  expect(received.count('ReceiveTicketDistribution')).toBe(1)

  await owner.goto('/ownedItems/ticket-seat')
  await see(owner, 'さんに分配済')
  expect(await button(owner, 'チケットを表示する').isDisabled()).toBe(true)
  await owner.goto(link)
  await see(owner, 'このチケットはすでに受け取られています。')
})

test('an expired link is reissued and cancelled, and each old address says that it is no good', async () => {
  const visitor = await openPage('/ticketDistribution/demo-expired')
  await see(visitor, '分配期限が切れているため受け取りできません')

  const page = await openAs('fan', '/ownedItems/ticket-link-expired')
  await see(page, '分配URL期限切れ')
  await page.getByRole('link', { name: 'A-1' }).click()
  await press(page, 'URLを再発行する')
  await press(page, 'OK')
  const first = await linkOn(page)
  await press(page, 'URLを再発行する')
  await loseAnswer('regenerateTicketDistributionLink')
  await press(page, 'OK')
  await see(page, 'URLを再発行しました。下記')
  // The answer was lost, so a changed link proves that the page fetched the new one instead of
  // keeping the old.
  expect(await linkOn(page)).not.toBe(first)

  await press(page, '分配をキャンセルする')
  await control('graphql/fail', { field: 'cancelTicketDistribution', userMessage: '今はできません' })
  await press(page, 'OK')
  await see(page, '今はできません')
  // After the refusal the confirmation is still open, so the cancellation can be repeated with the
  // same button.
  await press(page, 'OK')
  await press(page, '分配をやり直す')
  await button(page, '分配URLを発行する').waitFor()

  const back = await serviceAway(visitor)
  await visitor.goto(first)
  await visitor.getByRole('alert').waitFor()
  // A failed connection must not be reported as a bad link. That verdict may come only once the
  // service has answered.
  expect(await visitor.getByText('受け取りができません').count()).toBe(0)
  await back()
  await see(visitor, '分配URLが無効のため')
})

test('a link that another window has issued meanwhile is shown', async () => {
  const page = await openAs('fan', '/ownedItems/ticket-link-expired')
  await page.getByRole('link', { name: 'A-1' }).click()
  // Relies on the test above, which leaves this ticket with its link cancelled. Otherwise the page
  // would offer to reissue and not to issue.
  await button(page, '分配URLを発行する').waitFor()
  const ids = { itemId: 'ticket-link-expired', serialId: 'ticket-link-expired-serial-1' }
  // The alias gives the answer the short name that is unpacked below.
  const issue = `mutation ($inputs: GenerateTicketDistributionLinkInput!) {
    link: generateTicketDistributionLink(inputs: $inputs) { token } }`
  const { link } = await askService<{ link: { token: string } }>('fan', issue, { inputs: ids })
  await press(page, '分配URLを発行する')
  await see(page, 'このチケットはすでに分配中です')
  await expect.poll(() => linkOn(page)).toContain(link.token)
})

test('going back during an issue leaves one link, and the user where they went', async () => {
  const page = await openAs('fan', '/ownedItems/ticket-pair')
  await page.getByRole('link', { name: 'A-2' }).click()
  const answer = await slowAnswer(page, 'GenerateTicketDistributionLink')
  await press(page, '分配URLを発行する')
  // The request must be on its way before going back, otherwise there would be no issue to
  // interrupt.
  await answer.asked
  await page.goBack()
  await button(page, 'チケットを表示する').waitFor()
  answer.release()
  await see(page, '分配中')
  // The late answer updates the ticket's state but must not pull the user back to the page they
  // left.
  expect(pathOf(page)).toBe('/ownedItems/ticket-pair')
})
