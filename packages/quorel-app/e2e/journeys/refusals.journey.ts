import { expect, test } from 'vitest'
import { control, desktop, moveTo, openBrowser, press } from '../browser'
import { changeAnswer, slowAnswer } from '../service'
import { agree, arrive, box, button, see } from '../steps/page'

const { openAs } = openBrowser()

const event = '/console/events/hinata-event-2'

test.each([
  {
    who: 'an artist who has left an event',
    account: 'artist',
    from: event,
    to: `${event}/edit`,
    name: 'タイトル',
    save: '保存する',
    operation: 'ArtistUpdateEvent',
    field: 'artistUpdateEvent',
  },
  {
    who: 'a fan who has left their address',
    account: 'fan',
    from: '/setting',
    to: '/setting/deliveryInfo',
    name: '市区町村',
    save: '登録',
    operation: 'updateUserDeliveryInfo',
    field: 'updateUserDeliveryInfo',
  },
] as const)('$who hears that it was refused', async ({ account, from, to, name, save, operation, field }) => {
  const page = await openAs(account, from)
  await moveTo(page, to)
  const answer = await slowAnswer(page, operation)
  const message = 'この名前は使えません'
  await control('graphql/fail', { field, details: [{ path: ['title'], type: 'any.invalid', message }] })
  await box(page, name).fill('x')
  await press(page, save)
  if (account === 'artist') await agree(page, save)
  await answer.asked
  // What is typed now would be lost.
  expect(await page.locator('form').evaluate((form: HTMLElement) => form.inert)).toBe(true)
  await page.goBack()
  await arrive(page, from)
  answer.release()
  await see(page, message)
})

test('an event that was stored without a text says so, and so does a closed day that falls out of it', async () => {
  const page = await openAs('artist', '/robots.txt', desktop)
  await changeAnswer<{ event: object }>(page, 'ConsoleEventEdit', ({ event }) =>
    Object.assign(event, { description: '', closeDate: [] }),
  )
  await page.goto(`${event}/edit`)
  await see(page, '説明文は空白にできません')
  const save = button(page, '保存する')
  expect(await save.isDisabled()).toBe(true)
  await box(page, '説明文').fill('説明')
  await expect.poll(() => save.isEnabled()).toBe(true)

  await box(page, '開始日').fill('2030/05/01 10:00')
  await box(page, '終了日').fill('2030/05/09 10:00')
  await box(page, '休業日').fill('2030/05/03')
  await expect.poll(() => save.isEnabled()).toBe(true)
  await box(page, '開始日').fill('2030/05/05 10:00')
  const refusal = page.getByText('休業日は開始日と終了日の間の日付を入力してください。')
  await refusal.waitFor()
  await box(page, '開始日').fill('2030/05/02 10:00')
  await refusal.waitFor({ state: 'detached' })
})

test('a button that is off says what is missing', async () => {
  const page = await openAs('artist', '/console/missions/create/quiz')
  const create = button(page, '作成する')
  await create.waitFor()
  expect(await create.isDisabled()).toBe(true)
  await create.click({ force: true })
  await see(page, 'タイトルは空白にできません')
  await see(page, '入力内容に誤りがあります。')
  await expect
    .poll(() => box(page, 'タイトル').evaluate((field) => field === document.activeElement))
    .toBe(true)
})
