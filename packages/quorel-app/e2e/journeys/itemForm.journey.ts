/*
 * Takes the item form of the artist console through creating, editing and selling, and compares
 * what the page shows with what it sent and what the service stored. The helpers at the top fill
 * the form through the page, while askService reads or changes the same records behind its back.
 * The tests build on each other and need their order: items made as 新作 and 席種 are sold, counted
 * and edited further down. Answers are delayed or lost on purpose, to see that the form neither
 * doubles an item nor forgets an edit.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, moveTo, openBrowser, pathOf, phone, press } from '../browser'
import { address } from '../server'
import { askService, loseAnswer, slowAnswer, watchOperations } from '../service'
import { fillItem, upload } from '../steps/console'
import { box, button, chooseFile, group, picture } from '../steps/page'

const { openAs, expectFault } = openBrowser()

/**
 * Kept as bytes, because the same film is uploaded in one test and compared with what the buyer
 * gets in another.
 */
const film = readFileSync(new URL('../../../local-services/graphql/reward.mp4', import.meta.url))
const served = async (name: string) =>
  Buffer.from(await (await fetch(`${address}/local/media/${name}`)).arrayBuffer())

const toggle = (page: Page, name: string) => page.getByRole('switch', { name }).click()
/**
 * The inputs come in document order, so the names also tell the order of the rows.
 */
const unitNames = (page: Page) =>
  box(page, 'SKU値').evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value))

async function startItem(type: string, title: string, options = desktop) {
  const page = await openAs('artist', `/console/items/create/${type}`, options)
  await fillItem(page, type, title)
  return page
}

/**
 * The button in the dialog is pressed twice in quick succession. Tests that count the items
 * afterwards thereby show that an impatient artist gets one item and not two.
 */
async function confirmCreation(page: Page) {
  await press(page, '作成する')
  await doublePress(button(page.getByRole('dialog'), '作成する'))
}

type Listed = { id: string; title: string; resource: { uri: string } | null }
/**
 * Asks the service and not the page, so the result holds whatever the form claims. This is a
 * search by title, which is why the tests give their items titles of their own or count on the
 * older ones.
 */
async function itemsCalled(title: string) {
  const query = `query ($title: String) { list: artistItems(filters: { searchTerm: $title }) { edges { node {
    ... on Item { id title resource { uri } } } } } }`
  const { list } = await askService<{ list: { edges: { node: Listed }[] } }>('artist', query, { title })
  return list.edges.map(({ node }) => node)
}

const buy = (itemId: string, price: number) =>
  askService(
    'fan',
    `mutation { purchaseItemImmediately(inputs: { itemId: "${itemId}", count: 1, price: ${price} }) { __typename } }`,
  )

/**
 * Top-level fields of a GraphQL mutation run one after the other, so the item is published before
 * its sale starts. The first match of the title is taken, and a title without a match makes the
 * call fail. The item returned is as it was before the sale.
 */
async function sellToFan(title: string, price: number) {
  const [item] = await itemsCalled(title)
  await askService(
    'artist',
    `mutation { publishItem(id: "${item!.id}") { id } startSellingItem(id: "${item!.id}") { id } }`,
  )
  await buy(item!.id, price)
  return item!
}

/**
 * Each key is both the last part of the address of the form and the end of the title, so a new
 * type needs its key spelled as in the route. The functions fill only what is special to the type,
 * since startItem has done the rest.
 */
const ownSections: Record<string, (page: Page) => Promise<unknown>> = {
  async audio(page) {
    await upload(group(page, '音声を追加'), 'song.wav', await served('melody.wav'))
    await group(page, '音声を追加').getByText('song.wav').waitFor()
  },
  async video(page) {
    await upload(group(page, '動画を追加'), 'film.mp4', film)
    await upload(group(page, '1/30'))
    await press(page, '有料アイテム')
    // Later tests buy this item for 300, so the two have to change together.
    await box(page, '価格').fill('300')
  },
  async magazine(page) {
    await upload(group(page, 'マガジンを追加'), 'issue.pdf', await served('magazine.pdf'))
    await press(page, '右開き')
  },
  async wallpaper(page) {
    await upload(group(page, '背景画像を追加'))
    await toggle(page, 'コンビニプリントを許可')
    await page.getByRole('button', { name: '音声を追加' }).click()
    await upload(group(page, '音声を追加'), 'song.wav', await served('melody.wav'))
  },
  avatar: (page) => upload(group(page, 'アバター画像を追加')),
  merch: (page) => box(page, '申請期限').fill('2031/12/31'),
  async ticket(page) {
    await toggle(page, '通し券チケットを販売')
    await box(page, 'サブチケット名').fill('初日')
    await toggle(page, '整理番号')
    await box(page, '接頭辞').fill('B')
    // With the prefix B and the start 0012, the first ticket sold must carry B12: the leading
    // zeros are dropped. The test of the fan's purchases relies on both values.
    await box(page, '開始番号').fill('0012')
    await toggle(page, 'リセールの許可')
    await box(page, '開始日時').fill('2031/01/01 10:30')
    await box(page, '終了日時').fill('2031/02/01 10:30')
  },
}

test.each(Object.entries(ownSections))(
  'a new %s stands first, and is saved back as it is',
  async (type, fill) => {
    const title = `新作 ${type}`
    const page = await startItem(type, title)
    await fill(page)
    await confirmCreation(page)
    await page.getByText('アイテムが発行されました').waitFor()
    await expect.poll(() => page.getByRole('heading', { level: 2 }).allTextContents()).toContain(title)
    const items = await itemsCalled(title)
    // One item in spite of the double press, and at the head of the whole list.
    expect([items.length, (await itemsCalled(''))[0]?.title]).toEqual([1, title])

    await page.goto(`/console/items/${items[0]!.id}/edit`)
    // The form has to be filled before it is saved, or the save would not be that of an untouched
    // record.
    await expect.poll(() => box(page, 'アイテム名').inputValue()).toBe(title)
    const sent = watchOperations(page)
    await press(page, '保存する')
    await expect.poll(() => pathOf(page)).not.toContain('/edit')
    // Leaving the edit page without an update shows that the form read back equals the stored
    // record. A field that changed on its way through the form would have been sent.
    expect(sent.count('ArtistUpdateItem')).toBe(0)
  },
)

test('a fan gets the very film, and the first reference number', async () => {
  // Needs the video and the ticket made by the tests above. The file is compared byte by byte, so
  // a film that was converted or cut would fail.
  const { id, resource } = await sellToFan('新作 video', 300)
  expect(Buffer.from(await (await fetch(address + resource!.uri)).arrayBuffer()).equals(film)).toBe(true)
  const page = await openAs('fan', `/ownedItems/${id}`)
  await press(page, 'カードを裏返す')
  await press(page, '再生')
  // The time is above 0 only when the film really runs, not when the player has merely appeared.
  await page.waitForFunction(() => !!document.querySelector('video')?.currentTime)

  const ticket = await sellToFan('新作 ticket', 100)
  const query = `{ item(id: "${ticket.id}") { serials { edges { node { ... on ItemSerial { formattedAssignedNumber } } } } } }`
  expect(await askService('fan', query)).toEqual({
    item: { serials: { edges: [{ node: { formattedAssignedNumber: 'B12' } }] } },
  })
})

test('a refusal, a lost answer and going back each leave the truth', async () => {
  // An item of this title exists already from the test of the types, which makes it possible to
  // mistake the old one for the new.
  const title = '新作 ticket'
  const page = await startItem('ticket', title)
  await control('graphql/fail', {
    field: 'createAcceptedItem',
    details: [{ path: ['title'], type: 'any.invalid', message: '使えない名前です' }],
  })
  await confirmCreation(page)
  await page.getByText('使えない名前です').waitFor()
  // After a refusal the uploaded picture must still be there, so that the artist corrects only the
  // title.
  await group(page, 'サムネイル画像を追加').locator('img').waitFor()

  // The request never arrives: the older item of this title must not pass for the new one.
  await box(page, 'アイテム名').fill('')
  await box(page, 'アイテム名').fill(title)
  // Only the creation is answered here, with a body that is no complete JSON, and it never gets to
  // the service. Other operations pass, so the page can still look for the item and must admit
  // that it does not know the result.
  await page.route('**/local/graphql', (route) =>
    route.request().postData()?.includes('CreateAcceptedItem')
      ? route.fulfill({ body: '{' })
      : route.fallback(),
  )
  await confirmCreation(page)
  await page.getByText('結果を確認できませんでした。').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await page.unrouteAll()

  // This time the item is made and only the answer is lost, so the page must find it and report
  // success.
  await loseAnswer('createAcceptedItem')
  await confirmCreation(page)
  await page.getByText('アイテムが発行されました').waitFor()
  // One item from the test of the types and one from the last try. The refused creation and the
  // one that never arrived must have left nothing.
  expect(await itemsCalled(title)).toHaveLength(2)

  await page.getByRole('button', { name: '追加' }).click()
  await page
    .getByRole('link', { name: /チケット/ })
    .last()
    .click()
  await upload(group(page, 'サムネイル画像を追加'))
  await box(page, 'アイテム名').fill('急ぎの券')
  await box(page, 'チケット内容').fill('説明')
  const slow = await slowAnswer(page, 'CreateAcceptedItem')
  await confirmCreation(page)
  // The artist goes back only once the creation is under way, and the answer is let through after
  // that. The item must then appear in the list, once, without the late answer leading the page
  // elsewhere.
  await slow.asked
  await page.goBack()
  slow.release()
  await page.getByRole('heading', { name: '急ぎの券' }).waitFor()
  expect([pathOf(page), (await itemsCalled('急ぎの券')).length]).toEqual(['/console/items', 1])
})

test('a file is refused with its reason, and the form waits for its resource', async () => {
  const page = await startItem('magazine', '号外')
  const main = group(page, 'マガジンを追加')
  const refusals: [string, Buffer, RegExp][] = [
    ['notes.txt', picture, /PDFのみ/],
    ['large.pdf', Buffer.alloc(21 * 1024 * 1024), /サイズ/],
    ['issue.pdf', picture, /登録できません/],
  ]
  // Meant for the third file. The first two must be turned down before a resource is asked for, as
  // each of them is expected to show a reason of its own.
  await control('graphql/fail', { field: 'createResource', userMessage: '登録できません' })
  for (const [name, buffer, text] of refusals) {
    await chooseFile(main, name, buffer)
    await page.getByRole('alert').getByText(text).waitFor()
  }
  const slow = await slowAnswer(page, 'CreateResource')
  await chooseFile(main, 'issue.pdf')
  await slow.asked
  // The thumbnail is there while the resource is still on its way, so the resource is what keeps
  // the button disabled until the release.
  await press(page, '正方形')
  await group(page, 'サムネイル画像を追加').locator('img').waitFor()
  expect(await button(page, '作成する').isDisabled()).toBe(true)
  slow.release()
  await expect.poll(() => button(page, '作成する').isEnabled()).toBe(true)

  await page.goto('/console/items/create/image')
  await page.getByText('404').waitFor()
})

// Both ways of pointing run the whole test, each with a title of its own. The item of the mouse
// run is used again by the next test.
test.each([
  ['mouse', desktop],
  ['finger', phone],
])('types share the stock, and are moved by %s', async (tool, options) => {
  const page = await startItem('ticket', `席種 ${tool}`, options)
  await button(group(page, '在庫数'), '制限あり').click()
  await box(page, '在庫数').fill('10')
  await toggle(page, 'SKUの設定')
  const rows = page.getByRole('listitem')
  // The first row is there as soon as the switch is on, so 追加 is pressed only for the second and
  // third. The rows become A with 6, B with 5 and C without a limit.
  for (const [index, stock] of ['6', '5', ''].entries()) {
    if (index) await press(page, '追加')
    await box(rows.nth(index), 'SKU値').fill('ABC'[index]!)
    await box(rows.nth(index), '在庫数').fill(stock)
  }
  await box(rows.nth(2), '在庫数').fill('0')
  await page.getByText('空欄は制限なしです。').waitFor()
  await box(rows.nth(2), '在庫数').fill('')
  const over = page.getByText('アイテム在庫数を超えています')
  // 6 and 5 make 11, more than the 10 of the item, so both limited rows are marked and the
  // unlimited one is not. With a stock of 11 the sum fits and both marks go.
  await expect.poll(() => over.count()).toBe(2)
  await box(group(page, '在庫数'), '在庫数').fill('11')
  await expect.poll(() => over.count()).toBe(0)
  // Only C gets a picture, which lets the check of the sent units show that a picture moves with
  // its row.
  await chooseFile(rows.nth(2))
  await button(rows.nth(2), 'サムネイル画像').waitFor()

  // Positions are measured in the window, so the rows are brought into view first and must not be
  // scrolled between measuring and dragging.
  await rows.nth(1).evaluate((row) => row.scrollIntoView({ block: 'center' }))
  const handle = (await button(rows.nth(2), '並べ替え').boundingBox())!
  // Grabs the handle 20 inside its corner and aims 10 below the upper edge of the first row.
  const [x, from, to] = [handle.x + 20, handle.y + 20, (await rows.first().boundingBox())!.y + 10]
  // The touches are sent through the browser's debugging protocol, which can hold a finger down
  // and move it in steps.
  const device = await page.context().newCDPSession(page)
  if (tool === 'mouse') {
    await page.mouse.move(x, from)
    await page.mouse.down()
  } else await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y: from }] })
  let y = from
  await expect
    .poll(async () => {
      // Each round moves 60 further up but never past the goal: from 500 to 330 the steps are 440,
      // 380 and 330. The pointer is let go only after the rows have changed places, so the drop
      // cannot come too early.
      y = Math.max(to, y - 60)
      if (tool === 'mouse') await page.mouse.move(x, y)
      else await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] })
      return unitNames(page)
    })
    .toEqual(['C', 'A', 'B'])
  if (tool === 'mouse') await page.mouse.up()
  else await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })

  const sent = watchOperations(page)
  await confirmCreation(page)
  await page.getByText('アイテムが発行されました').waitFor()
  // The order is counted from 1 after the move, and an empty stock is sent as null, not as 0.
  const units = [
    { unitName: 'C', stock: null, order: 1, thumbnail: expect.stringContaining('tmp/') },
    { unitName: 'A', stock: 6, order: 2, thumbnail: null },
    { unitName: 'B', stock: 5, order: 3, thumbnail: null },
  ]
  expect(sent.variablesOf('CreateAcceptedItem')).toMatchObject([{ inputs: { skuSettings: { units } } }])
})

test('a newer record fills only what the artist left alone', async () => {
  const [item] = await itemsCalled('席種 mouse')
  const page = await openAs('artist', `/console/items/${item!.id}`, desktop)
  const openForm = () => page.getByRole('link', { name: '編集' }).click()
  // Opening the form once and leaving it gives the app a record to keep. The price is then changed
  // behind its back, so the kept record is out of date when the form opens again.
  await openForm()
  await box(page, 'アイテム名').waitFor()
  await page.goBack()
  await askService(
    'artist',
    `mutation { artistUpdateItem(id: "${item!.id}", inputs: { price: 777 }) { id } }`,
  )
  // Holds back the newer record while the artist edits, so it arrives in a form that is already
  // changed.
  const slow = await slowAnswer(page, 'ConsoleItemEdit')
  await openForm()
  await box(page, 'アイテム名').fill('改題')
  // The last row is B, as the rows were stored in the order C, A, B.
  await button(page.getByRole('listitem').last(), '削除する').click()
  await button(page.getByRole('dialog'), '削除する').click()
  await page.getByText('アイテム在庫数に達していません').waitFor()
  // A is left with 6, which the item's 11 no longer matches; a stock of 6 settles the message.
  await box(group(page, '在庫数'), '在庫数').fill('6')
  await upload(group(page, '1/30'))
  slow.release()
  // The price was not touched, so it takes the new value. The title, the stock, the units and the
  // picture were, and the save below must carry them as the artist left them.
  await expect.poll(() => box(page, '価格').inputValue()).toBe('777')

  const sent = watchOperations(page)
  await press(page, '保存する')
  await page.getByText('アイテムの変更を保存しました').waitFor()
  // Lists are compared by length too, so a unit B that came back with the newer record would fail
  // here.
  const skuSettings = { units: [{ unitName: 'C' }, { unitName: 'A' }] }
  expect(sent.variablesOf('ArtistUpdateItem')).toMatchObject([
    { inputs: { title: '改題', price: 777, issuedNumber: 6, skuSettings, images: [{}] } },
  ])
})

test('a new picture does not take over the caption of the one that stood there', async () => {
  const page = await openAs('artist', '/console/items/hinata-collection-1-item-5/edit')
  const slot = page.getByRole('group', { name: '1/30', exact: true })
  await button(slot, '閉じる').click()
  await upload(slot)
  const sent = watchOperations(page)
  await press(page, '保存する')
  await page.getByText('アイテムの変更を保存しました').waitFor()
  const captioned = (caption: string) => expect.objectContaining({ caption })
  // The first picture must be sent with nothing but its temporary path. A caption left over from
  // the picture before it would make the comparison fail, while the other two keep theirs.
  const images = [{ tmpPath: expect.stringContaining('tmp/') }, captioned('写真 2'), captioned('写真 3')]
  expect(sent.variablesOf('ArtistUpdateItem')).toEqual([
    expect.objectContaining({ inputs: expect.objectContaining({ images }) }),
  ])
})

test('two windows that save different fields undo nothing of each other', async () => {
  const open = () => openAs('artist', '/console/items/console-unsold/edit')
  // Both forms are open before either is saved, so the second still holds the old description. If
  // it sent more than its own change, it would undo what the first has just stored.
  const [first, second] = await Promise.all([open(), open()])
  await box(first, 'アイテム説明').fill('限定版です')
  await box(second, 'アイテム名').fill('改題')
  for (const page of [first, second]) {
    await press(page, '保存する')
    await page.getByText('アイテムの変更を保存しました').waitFor()
  }
  expect(await askService('artist', '{ item(id: "console-unsold") { title description } }')).toEqual({
    item: { title: '改題', description: '限定版です' },
  })
})

test('a type that is on its way as its artist goes back and forward is in the form, and is stored once', async () => {
  const page = await openAs('artist', '/console/items', desktop)
  const title = box(page, 'アイテム名')
  await moveTo(page, '/console/items/console-unsold/edit')
  await toggle(page, 'SKUの設定')
  await box(page, 'SKU値').fill('A')
  const sent = watchOperations(page)
  const saving = await slowAnswer(page, 'ArtistUpdateItem')
  await press(page, '保存する')
  // The artist leaves while the save is under way. The form is waited for until it is gone, so the
  // unit A seen after going forward belongs to a form that was drawn anew.
  await saving.asked
  await page.goBack()
  await title.waitFor({ state: 'detached' })
  await page.goForward()
  await expect.poll(() => unitNames(page)).toEqual(['A'])
  expectFault('Failed to fetch')
  // Set before the release, so that the held save is the one whose answer gets lost.
  await loseAnswer('artistUpdateItem')
  saving.release()
  await page.getByRole('alert').waitFor()
  await title.fill('色違い')
  await press(page, '保存する')
  await page.getByText('アイテムの変更を保存しました').waitFor()
  // The unit is first sent without an id and then with one. The app must thus have learned that
  // the unit was stored although the answer never came; without the id, A could be stored a second
  // time.
  expect(sent.variablesOf('ArtistUpdateItem').map(({ inputs }) => inputs)).toMatchObject([
    { skuSettings: { units: [{ unitName: 'A' }] } },
    { skuSettings: { units: [{ unitName: 'A', id: expect.any(String) }] } },
  ])
})

test('what was sold meanwhile is refused at its field', async () => {
  const [item] = await itemsCalled('新作 video')
  const page = await openAs('artist', `/console/items/${item!.id}/edit`)
  await button(group(page, '在庫数'), '制限あり').click()
  await box(page, '在庫数').fill('1')
  // Bought after the form was opened, so the form cannot know of it. The fan already bought one in
  // an earlier test, which makes two sold: a stock of 1 is refused and 2 is just enough.
  await buy(item!.id, 300)
  await press(page, '保存する')
  await group(page, '在庫数').getByText('販売済みの数（2）').waitFor()
  await box(page, '在庫数').fill('2')
  await press(page, '保存する')
  await page.getByText('アイテムの変更を保存しました').waitFor()
  // Limiting the stock must leave the id, the title and the film as they were.
  expect(await itemsCalled('新作 video')).toEqual([item])
})

test('the days of a ticket that was bought meanwhile stay', async () => {
  const id = 'console-through-unsold'
  const page = await openAs('artist', `/console/items/${id}/edit`)
  await box(page, 'サブチケット名').first().fill('朝公演')
  await box(page, 'アイテム名').fill('朝夜通し券')
  const { item } = await askService<{ item: { price: number } }>('fan', `{ item(id: "${id}") { price } }`)
  // The item is looked up by its stored title, as the new one is still unsaved in the form. The
  // sale has to come before the save, since it is what fixes the days of the ticket.
  await sellToFan('昼夜通し券', item.price)
  await press(page, '保存する')
  await page.getByText('サブチケットは変更できません').waitFor()
  // The refused day returns to its stored name, while the new title stays in the form. The second
  // save must therefore carry the title together with the days as they were sold.
  expect(await box(page, 'サブチケット名').first().inputValue()).toBe('昼公演')
  const sent = watchOperations(page)
  await press(page, '保存する')
  await page.getByText('アイテムの変更を保存しました').waitFor()
  expect(sent.variablesOf('ArtistUpdateItem')).toMatchObject([
    {
      inputs: {
        title: '朝夜通し券',
        metadata: { ticket: { throughTicket: [{ name: '昼公演' }, { name: '夜公演' }] } },
      },
    },
  ])
})

test('a price that is taken back after a lost answer is saved', async () => {
  const price = async () =>
    (await askService<{ item: { price: number } }>('artist', '{ item(id: "console-door") { price } }')).item
      .price
  const before = await price()
  const page = await openAs('artist', '/console/items/console-door/edit')
  await box(page, '価格').fill('100')
  expectFault('Failed to fetch')
  await loseAnswer('artistUpdateItem')
  await press(page, '保存する')
  await page.getByRole('alert').waitFor()
  // The page reports an error, yet the service has stored 100. The form was opened with the old
  // price, so a comparison with that record alone would find nothing to save when the old price is
  // typed again, and 100 would stay.
  expect(await price()).toBe(100)
  await box(page, '価格').fill(String(before))
  await press(page, '保存する')
  await page.getByText('アイテムの変更を保存しました').waitFor()
  expect(await price()).toBe(before)
})
