import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, openBrowser, pathOf, phone, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { createCollections, fillEvent } from '../steps/console'
import { agree, box, button, closed, drawAll, see } from '../steps/page'

const { openAs } = openBrowser()

const open = (path: string, device = phone) => openAs('artist', path, device)

const counter = '/events/hinata-event-2/collections/hinata-collection-3'
const inDays = (days: number) =>
  new Date(Date.now() + days * 86_400_000)
    .toLocaleDateString('sv', { timeZone: 'Asia/Tokyo' })
    .replaceAll('-', '/')

const capacity = (within: Locator) => within.getByLabel('対応可能人数')
const dayOf = (page: Page, day: string) => page.getByRole('group', { name: new RegExp(`^${day}`) })

async function choose(within: Page | Locator, page: Page, entry: string) {
  await button(within, 'メニュー').first().click()
  await page.getByRole('menuitem', { name: entry }).click()
}

/** Fills the picker's first page with collections that another event has. */
async function takeFirstPage() {
  const ids = JSON.stringify(await createCollections(10))
  await askService(
    'artist',
    `mutation { artistAddCollectionsToEvent(inputs: { eventId: "event-draft", collectionIds: ${ids} }) { id } }`,
  )
}

test('an event is made, gets a collection and slots, and a fan books one', async () => {
  await takeFirstPage()
  const page = await open('/console/events', desktop)
  const sent = watchOperations(page)
  await see(page, '1周年記念フェア')
  await page.getByRole('link', { name: '追加' }).click()
  await fillEvent(page, '冬の物販')
  await box(page, '開始日').fill(`${inDays(2)} 10:00`)
  await box(page, '終了日').fill(`${inDays(4)} 18:00`)
  await box(page, '休業日').fill(inDays(3))
  await press(page, '設定する')
  await press(page, '検索')
  await page.getByRole('searchbox').fill('みどり')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: /みどりホール.*東京都/ }).click()
  await press(page, '指定する')
  await box(page, 'URLを入力してください。').fill('javascript:alert(1)')
  await see(page, /https:.*で始まるURL/)
  await expect.poll(() => button(page, '作成する').isDisabled()).toBe(true)
  await box(page, 'URLを入力してください。').fill('https://example.com/map')
  await press(page, '作成する')
  await agree(page, '作成する')
  await page.getByRole('article').first().getByRole('link', { name: '冬の物販' }).click()
  expect(sent.count('ArtistCreateEvent')).toBe(1)
  await see(page, '東京都渋谷区神宮前1-2-3')
  const eventId = pathOf(page).split('/').pop()

  await page.getByRole('tab', { name: 'ストア' }).click()
  await press(page, '追加')
  await page.getByRole('checkbox', { name: /コンプリートコレクション/ }).click()
  await drawAll(page)
  expect(await page.getByRole('checkbox', { name: /ブース/ }).count()).toBe(0)
  await press(page, '選択したコレクションを追加（1）')
  const row = page.getByRole('article').filter({ hasText: 'コンプリートコレクション' })
  await choose(row, page, '受け渡し時間の編集')
  await box(page, '受け渡し場所').fill('ブース A')
  await box(page, '受け渡しの有効時間').fill('9')
  await press(page, '登録する')
  await see(page, '受け渡しの有効時間は10以上の値です。')
  await box(page, '受け渡しの有効時間').fill('30')
  expect(await dayOf(page, inDays(3)).count()).toBe(0)
  const first = dayOf(page, inDays(2))
  await button(first, '追加').click()
  await box(first, '受け渡し開始時間').pressSequentially('0900')
  await press(page, '登録する')
  await see(first, '対応可能人数を入力してください')
  await see(page, '入力内容に誤りがあります。')
  expect(sent.count('UpdateEventCollectionPickupTime')).toBe(0)

  await capacity(first).fill('5')
  await press(page, '日付を選んで一括設定する')
  const bulk = page.getByRole('dialog')
  for (const day of [2, 4]) await bulk.getByLabel(inDays(day)).check()
  await box(bulk, '受け渡し開始時間').pressSequentially('1100')
  await capacity(bulk).fill('20')
  await button(bulk, '登録する').click()
  await closed(page)
  await press(page, '登録する')
  await see(first, 'イベントの開催期間内の時間を入力してください')
  await button(first, '削除する').first().click()
  await press(page, '登録する')
  await see(row, '受け渡し時間：11:00...11:00')
  await loseAnswer('artistUpdateEvent')
  await choose(page.getByRole('banner'), page, '公開する')
  await agree(page, '公開する')
  await closed(page)
  expect(sent.count('ArtistUpdateEvent')).toBe(1)

  const fan = await openAs('fan', `/events/${eventId}`)
  await see(fan, 'コンプリートコレクション')
  await choose(row, page, '受け渡し時間の編集')
  await button(first, '削除する').click()
  const { addToCart: cart } = await askService<{ addToCart: { id: string } }>(
    'fan',
    'mutation { addToCart(inputs: { itemId: "hinata-collection-1-item-2", count: 1 }) { id } }',
  )
  await askService('fan', 'mutation ($inputs: CheckoutCartInput!) { checkoutCart(inputs: $inputs) { id } }', {
    inputs: {
      cartId: cart.id,
      pickupTimes: [
        {
          collectionId: 'hinata-collection-1',
          pickupTime: new Date(`${inDays(2)} 11:00 GMT+0900`).toISOString(),
        },
      ],
    },
  })
  // The slot was booked while its removal was still on the artist's screen alone.
  await press(page, '登録する')
  await choose(row, page, '受け渡し時間の編集')
  await see(first, '1 /')
  expect([
    await box(first, '受け渡し開始時間').isDisabled(),
    await button(first, '削除する').isDisabled(),
  ]).toEqual([true, true])

  await page.goBack()
  await page.getByRole('link', { name: '受け取り管理' }).click()
  await page.getByRole('link', { name: '山田 あかり' }).click()
  await see(page, '数量：1')
  await fan.goto(`/pickup/${eventId}`)
  for (const [action, next, status] of [
    ['使用済みにする', '未使用にする', '受取済み'],
    ['未使用にする', '使用済みにする', '受取待ち'],
  ] as const) {
    await press(page, action)
    await agree(page, '変更する')
    await button(page, next).waitFor()
    await fan.reload()
    await fan.getByRole('link', { name: new RegExp(`^${status}`) }).waitFor()
  }
})

test('the counter finds a buyer, and list and quantities follow the hand-over, also after a lost answer', async () => {
  const page = await open(`/console${counter}/ticketReceives`)
  const sheet = await open(`${counter}/quantityManagement`)
  const sent = watchOperations(page)
  const cards = page.getByRole('article')
  const figures = () =>
    sheet
      .getByRole('row')
      .nth(3)
      .getByRole('cell')
      .allInnerTexts()
      .then((cells) => cells.slice(1).join(' '))
  await sheet.getByRole('button', { name: /^11:00/ }).click()
  await expect.poll(figures).toBe('2 0 2')
  for (const [term, name] of [
    ['080-5555-0106', 'ワタナベ レン'],
    ['ナカムラ', 'ナカムラ リン'],
  ] as const) {
    await page.getByRole('searchbox').fill(term)
    await expect.poll(() => cards.allInnerTexts()).toEqual([expect.stringContaining(name)])
  }

  for (const [action, chip, expected] of [
    ['使用済みにする', '使用済', '2 2 0'],
    ['未使用にする', '未使用', '2 0 2'],
  ] as const) {
    await cards.getByRole('link').click()
    await see(page, '数量：2')
    if (chip === '使用済') await loseAnswer('artistUseEventPickupTickets')
    await press(page, action)
    await agree(page, '変更する')
    await closed(page)
    await page.goBack()
    await cards.getByText(chip, { exact: true }).waitFor()
    await press(sheet, '再読み込み')
    await expect.poll(figures).toBe(expected)
  }
  expect([sent.count('ArtistUseEventPickupTickets'), sent.count('ArtistUnuseEventPickupTickets')]).toEqual([
    1, 1,
  ])

  await page.getByRole('link', { name: '過去の受取管理' }).click()
  await expect.poll(() => cards.count()).toBe(4)
  const restore = await serviceAway(page)
  await press(page, '使用済')
  await page.getByRole('alert').waitFor()
  expect(await page.getByText('チケット購入者情報はありません。').count()).toBe(0)
  await restore()
  await expect.poll(() => cards.count()).toBe(3)
})

test('a creation whose answer is lost is looked for until it is found, and makes one event', async () => {
  const page = await open('/console/events/create')
  const sent = watchOperations(page)
  await fillEvent(page, '一度きり')
  await loseAnswer('artistCreateEvent')
  await control('graphql/fail', { field: 'artistEvents' })
  await press(page, '作成する')
  await agree(page, '作成する')
  await page.getByRole('link', { name: '一度きり' }).waitFor()
  expect(sent.count('ArtistCreateEvent')).toBe(1)
})

test('typing outlasts a late answer, leaving asks first, and a deleted event does not come back', async () => {
  const page = await open('/console/events')
  await page.getByRole('link', { name: '1周年記念フェア' }).click()
  await see(page, 'チケット状況')
  await askService(
    'artist',
    'mutation { artistUpdateEvent(id: "event-archived", inputs: { note: "別の窓から" }) { id } }',
  )
  const late = await slowAnswer(page, 'ConsoleEventEdit')
  await choose(page.getByRole('banner'), page, '編集')
  await box(page, 'タイトル').fill('2周年')
  late.release()
  await expect.poll(() => box(page, '注意事項').inputValue()).toBe('別の窓から')
  await button(page.getByRole('banner'), '閉じる').click()
  await see(page, '入力中の内容は破棄されます。')
  await page.getByRole('dialog').getByText('閉じる').click()
  await closed(page)
  await press(page, '保存する')
  await agree(page, '保存する')
  await page.waitForURL('**/event-archived')
  await see(page, '2周年')

  await choose(page.getByRole('banner'), page, '削除')
  await agree(page, '削除する')
  await see(page, '春のファンミーティング')
  expect(await page.getByText('2周年').count()).toBe(0)
  await page.goForward()
  await see(page, '404')
})

test('an edit that was given up is not there again', async () => {
  const page = await open('/console/events/hinata-event-2')
  await choose(page.getByRole('banner'), page, '編集')
  const title = box(page, 'タイトル')
  await expect.poll(() => title.inputValue()).not.toBe('')
  const before = await title.inputValue()
  await title.fill('やっぱりやめる')
  await button(page.getByRole('banner'), '閉じる').click()
  await agree(page, '中止する')
  await title.waitFor({ state: 'detached' })
  await page.goForward()
  await title.waitFor()
  expect(await title.inputValue()).toBe(before)
})

test.each([
  '/console/events/mizuki-event-1/edit',
  '/console/events/mizuki-event-2/collections/mizuki-collection-3/receiveTime/edit',
  '/console/collections/mizuki-collection-1/edit',
])('nobody edits another artist’s %s', async (path) => {
  await see(await openAs('artist', path), '404')
})
