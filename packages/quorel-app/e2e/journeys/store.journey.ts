/*
 * Drives the artist store in a real browser, from the listing through item pages, carts and the
 * order sheet to the finished purchase. Most tests open a page as a named user, arm faults or
 * watchers on the service, act through the interface, and then compare what the page shows with
 * what the service has recorded. Watchers and faults have to be set before the step that triggers
 * the request, because they act on what is sent afterwards. Balances and orders are compared with
 * values read at the start of a test, while stock and owned counts are fixed figures that depend
 * on the state the service starts from.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { formatAmount } from '#/shell/data/amounts'
import { control, doublePress, openBrowser, pathOf, press } from '../browser'
import {
  askService,
  balanceOf,
  changeAnswer,
  loseAnswer,
  ordersOf,
  serviceAway,
  slowAnswer,
  watchOperations,
} from '../service'

const { openPage, openAs } = openBrowser()

const store = '/artists/mizuki0000000000000000000000/store'
const itemPath = (id: string) => `${store}/items/${id}`

const sheet = (page: Page) => page.getByRole('dialog').first()
const holdButton = (page: Page) => page.getByRole('button', { name: '長押しで注文を確定する' })
const completion = (page: Page) => page.getByText('ご注文が完了しました。')
const cards = (page: Page) => page.locator('#scrollWrapper a')

/** Holds the button until the order is on its way. */
async function hold(page: Page) {
  // Listening starts before the button is touched, so a request that leaves quickly cannot slip
  // past. The match is on the operation name in the posted body.
  const sent = page.waitForRequest((request) => !!request.postData()?.includes('PurchaseItemImmediately'))
  await expect.poll(() => holdButton(page).isEnabled()).toBe(true)
  await holdButton(page).hover()
  // The mouse stays down until the request has been seen, as letting go early abandons the order.
  // The returned key lets a caller check whether a second hold repeats the same order or starts a
  // new one.
  await page.mouse.down()
  const request = await sent
  await page.mouse.up()
  return request.headers()['x-quorel-idempotency-key']
}

/**
 * Fields are filled one after another in the order of the object's keys, each found by its visible
 * label. Fields that are not named keep what they hold.
 */
async function fill(page: Page, values: Record<string, string>) {
  for (const [label, value] of Object.entries(values)) await page.getByLabel(label).fill(value)
}

/** Runs the queue of messages to its end, and sees the text in it once. */
async function saysOnce(page: Page, text: string) {
  const seen = new Set<string>()
  const message = page.locator('.MuiSnackbar-root')
  // Each call notes the messages now on screen, moves the page's clock on by one second so that
  // their timers run, and returns how many different ones matched so far. Both tests that use this
  // install the page's clock beforehand.
  const skip = async () => {
    // A mark on the element tells two messages of one text apart.
    const shown = await message.evaluateAll((all) =>
      all.map((one) => {
        // An id that is already there is kept, so one message seen in several rounds stays a
        // single entry in the set. A new element with the same text gets another id and counts as
        // a second message.
        one.id ||= `${Math.random()}`
        return `${one.id} ${one.textContent}`
      }),
    )
    for (const one of shown) if (one.includes(text)) seen.add(one)
    await page.clock.fastForward(1000)
    return seen.size
  }
  // Two matching messages found in the same round take the count from 0 to 2, and the poll then
  // never meets 1 and fails.
  await expect.poll(skip).toBe(1)
  // Twelve more seconds of page time give a repeat that is still queued the chance to appear
  // before the final count.
  for (let second = 0; second < 12; second++) await skip()
  expect(seen.size).toBe(1)
}

/**
 * Asks the service directly, so the count does not depend on what the page has stored or drawn.
 */
async function owned(itemId: string) {
  const query = `{ item(id: "${itemId}") { ownedCount } }`
  return (await askService<{ item: { ownedCount: number } }>('fan', query)).item.ownedCount
}

test('the fan finds an item and buys two with a long press; balance and stock follow', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', store)
  const sent = watchOperations(page)
  await cards(page).filter({ hasText: '花の便り' }).click()
  await press(page, '1つ増やす')
  await press(page, '今すぐ購入')
  // 690 is the total for two. The next test pays 370 for one of the same item, which fits 320
  // apiece plus 50 once: 2 × 320 + 50 = 690 and 320 + 50 = 370.
  await sheet(page).getByRole('group', { name: '支払いポイント' }).getByText('690').waitFor()

  // Let go when the outline is half closed.
  await holdButton(page).hover()
  // The whole press runs inside the page, because calls from the test could not hit the middle of
  // the animation reliably. The promise resolves once the release has been dispatched.
  await holdButton(page).evaluate(
    (button) =>
      new Promise((resolve) => {
        // The events bubble so that handlers placed higher in the tree receive them too.
        const send = (type: string) => button.dispatchEvent(new MouseEvent(type, { bubbles: true }))
        const outline = button.parentElement!.querySelector<SVGElement>('svg path:last-child')!
        const watch = () => {
          const { strokeDasharray, strokeDashoffset } = outline.style
          // The offset shrinks as the outline closes. With a dash length of 100, the release comes
          // at the first frame whose offset is below 50.
          if (parseFloat(strokeDashoffset) < parseFloat(strokeDasharray) / 2) resolve(send('mouseup'))
          else requestAnimationFrame(watch)
        }
        send('mousedown')
        watch()
      }),
  )
  // Opening the breakdown comes before the count, which leaves time for a wrongly sent order to
  // show up in it.
  await press(page, '内訳')
  await sheet(page).getByText('発行手数料').waitFor()
  expect(sent.count('PurchaseItemImmediately')).toBe(0)

  await hold(page)
  await completion(page).waitFor()
  // The price sent is the total for both pieces, not the price of one. The comparison covers the
  // whole list, so a second order would fail it as well.
  expect(sent.variablesOf('PurchaseItemImmediately')).toEqual([
    { inputs: { itemId: 'store-fees', count: 2, price: 690, skuId: null } },
  ])
  await press(page, '閉じる')
  await page.getByText(formatAmount(before - 690)).waitFor()
  // This stock is a fixed figure, unlike the balance, so it holds only if nobody has bought the
  // item before this test.
  await page.locator('.customBottomNavigation').getByText('158/200').waitFor()
  expect(await balanceOf('fan')).toBe(before - 690)

  // After a completed order the sheet has to open ready for a new one and not on the old
  // completion message.
  await press(page, '今すぐ購入')
  await holdButton(page).waitFor()
})

test('a running order holds the sheet, and its lost answer is not paid twice', async () => {
  const [before, orders] = [await balanceOf('fan'), await ordersOf('fan')]
  const page = await openAs('fan', store)
  const sent = watchOperations(page)
  await cards(page).filter({ hasText: '花の便り' }).click()
  await press(page, '今すぐ購入')

  // The fault is named by the service's field, the delay on the next line by the client's
  // operation. Both must be in place before the hold, since that sends the order.
  await loseAnswer('purchaseItemImmediately')
  const slow = await slowAnswer(page, 'PurchaseItemImmediately')
  const key = await hold(page)
  // Three ways of closing are tried while the answer is held back: the button, the Escape key and
  // a click near the top of the page. The sheet has to survive them, because the next hold happens
  // in it.
  await press(page, '閉じる')
  await page.keyboard.press('Escape')
  await page.mouse.click(195, 20)
  slow.release()
  await page.getByText('結果を確認できませんでした。').waitFor()

  // The same key on the second attempt marks it as a repeat of the first order, which the service
  // can then recognise instead of charging again.
  expect(await hold(page)).toBe(key)
  await completion(page).waitFor()
  await page.getByText(formatAmount(before - 370)).waitFor()
  // Leaving and returning through the history must not send the order again, so the count of
  // operations is taken only after the item is back on screen.
  await page.goBack()
  await page.getByText('販売中のアイテム').waitFor()
  await page.goForward()
  await page.getByRole('button', { name: '今すぐ購入' }).waitFor()
  expect(sent.count('PurchaseItemImmediately')).toBe(2)
  // Two requests were sent, yet the balance falls by 370 once and one order is added. The first
  // order was therefore carried out although its answer never arrived.
  expect([await balanceOf('fan'), (await ordersOf('fan')).length]).toEqual([before - 370, orders.length + 1])
})

test('a free item is taken once, whether pressed twice or its answer is lost', async () => {
  const page = await openAs('fan', itemPath('store-free'))
  const acquire = page.getByRole('button', { name: '取得する' })
  await press(page, '取得内容を確認する')
  // Two presses must end in one item. The owned counts 1, 2 and 3 in this test are absolute, so
  // the fan must start without any.
  await doublePress(acquire)
  await page.getByText('アイテムを取得しました').waitFor()
  expect(await owned('store-free')).toBe(1)

  await page.goBack()
  await press(page, '取得内容を確認する')
  await loseAnswer('purchaseItemByPoint')
  await acquire.click()
  // The page finds out by itself that the item was taken: the count rises to 2 without another
  // press.
  await page.getByText('2/200').waitFor()
  expect(await owned('store-free')).toBe(2)

  // The question whether it was taken fails too, and is asked again instead of taking another.
  await page.goBack()
  await press(page, '取得内容を確認する')
  await loseAnswer('purchaseItemByPoint')
  const slow = await slowAnswer(page, 'ArtistStoreItemDetailWithSku')
  await acquire.click()
  await slow.asked
  // Set between `asked` and `release`, so that the loss hits this follow-up question and not an
  // item query made earlier.
  await loseAnswer('item')
  slow.release()
  await page.getByText('アイテムを取得しました').waitFor()
  expect(await owned('store-free')).toBe(3)
})

test('the chosen variant decides between paying and taking', async () => {
  const page = await openAs('fan', itemPath('store-priced-variant'))
  await press(page, '取得内容を確認する')
  await sheet(page).getByRole('button', { name: '着彩' }).click()
  await sheet(page).getByRole('button', { name: '今すぐ購入' }).click()
  // The priced variant leads on to the payment points, whereas the free one below is taken
  // straight from the confirmation.
  await page.getByRole('group', { name: '支払いポイント' }).getByText('400').waitFor()

  await page.goto(itemPath('store-free-variants'))
  await press(page, '秋')
  await press(page, '取得内容を確認する')
  await press(page, '取得する')
  await page.getByText('アイテムを取得しました').waitFor()
  expect(new URL(page.url()).search).toBe('?skuId=sku2-store-free-variants')
})

test('a variant that is withdrawn while its order stands open is not ordered again', async () => {
  const page = await openAs('fan', itemPath('store-priced-variant'))
  const sent = watchOperations(page)
  await press(page, '取得内容を確認する')
  // The sheet has to receive the unchanged variant first. If the altered answers were set up
  // before this response, the variant would be gone before an order could stand open.
  const ofVariant = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('ArtistStoreItemDetailWithSku'),
  )
  await sheet(page).getByRole('button', { name: '着彩' }).click()
  await sheet(page).getByRole('button', { name: '今すぐ購入' }).click()
  await ofVariant
  await expect.poll(() => holdButton(page).isEnabled()).toBe(true)
  type Answer = { item: { skuSettings: { units: { unitName: string }[] } } }
  // Both queries are altered because the page may refresh its variants through either one. The
  // callback edits the answer in place and returns nothing.
  for (const query of ['ArtistStoreItemDetail', 'ArtistStoreItemDetailWithSku'])
    await changeAnswer<Answer>(page, query, ({ item: { skuSettings } }) => {
      skuSettings.units = skuSettings.units.filter(({ unitName }) => unitName !== '着彩')
    })
  await control('graphql/fail', { field: 'purchaseItemImmediately', userMessage: '販売を終了しました' })
  await hold(page)
  await page.getByText('販売を終了しました').waitFor()
  // The refusal alone would allow another try. The button stays shut because the refreshed item no
  // longer contains the chosen variant.
  await expect.poll(() => holdButton(page).isDisabled()).toBe(true)
  await sheet(page).getByRole('alert').waitFor()
  expect(sent.count('PurchaseItemImmediately')).toBe(1)
})

test('a visitor fills a cart as a new guest, and must log in to buy at once', async () => {
  const page = await openPage(itemPath('store-variants'))
  const sent = watchOperations(page)
  await press(page, 'カートに追加')
  await sheet(page).getByRole('button', { name: 'ミモザ' }).click()
  // A double press must add one piece, which the exact list of variables below confirms.
  await doublePress(sheet(page).getByRole('button', { name: 'カートに追加' }))
  await page.getByRole('link', { name: 'カートを見る' }).waitFor()
  expect(pathOf(page)).toBe(store)
  expect(sent.variablesOf('AddItemToCart')).toEqual([
    { inputs: { itemId: 'store-variants', skuId: 'sku2:store-variants', count: 1 } },
  ])
  expect(await page.evaluate(() => localStorage['CapacitorStorage.anonymousUser'])).toContain('uid')

  await cards(page).filter({ hasText: '花の便り' }).click()
  // The message about the earlier addition has to be gone before the purchase is pressed.
  await page.getByText('商品を追加しました').waitFor({ state: 'detached' })
  await press(page, '今すぐ購入')
  await sheet(page).getByText('ログイン').first().waitFor()
})

test('an addition whose answer was lost leads to the carts instead of asking for another try', async () => {
  const page = await openAs('collector', itemPath('store-variants'))
  await loseAnswer('addToCart')
  await press(page, 'カートに追加')
  await sheet(page).getByRole('button', { name: 'ミモザ' }).click()
  await sheet(page).getByRole('button', { name: 'カートに追加' }).click()
  await page.getByText('カートに追加できたか確認できませんでした。').waitFor()
  await page.getByText('カートを見る').click()
  await expect.poll(() => pathOf(page)).toBe('/carts')
  // The price in the cart shows that the addition had reached the service, so asking for another
  // try could have added it twice.
  await page.getByText('¥1,200').first().waitFor()
})

test('a new fan gives name, phone, address and card in the sheet; each refusal says why', async () => {
  const page = await openAs('new', itemPath('store-shipped'))
  const sent = watchOperations(page)
  await page.clock.install()
  // Matches only when the labelled field itself is marked invalid, so an error on a neighbouring
  // field does not count.
  const refused = (label: string) => page.getByLabel(label).and(page.locator('[aria-invalid=true]')).waitFor()
  await press(page, '今すぐ購入')
  expect(await holdButton(page).isDisabled()).toBe(true)

  await press(page, '氏名')
  // One character over the limit: 51 are refused, and the 50 entered next are accepted.
  await fill(page, { 氏名: 'あ'.repeat(51), 電話番号: '08011112222' })
  await press(page, '登録')
  await refused('氏名')
  await fill(page, { 氏名: 'あ'.repeat(50) })
  await press(page, '登録')
  await press(page, '認証する')
  await page.getByPlaceholder('6桁の認証コード').fill('000000')
  await press(page, '認証')
  await saysOnce(page, '認証コードが正しくありません')
  // The code is fetched from the test service, as no message reaches a real phone.
  const { code } = await control<{ code: string }>('graphql/code', { to: '08011112222' })
  await page.getByPlaceholder('6桁の認証コード').fill(code)
  await press(page, '認証')
  await page.getByText('認証済み').waitFor()

  await press(page, '配送先住所')
  // Six digits are refused as a postcode, and the seven entered below pass.
  await fill(page, { 郵便番号: '150000', 都道府県: '東京都', 市区町村: '渋谷区', 番地: '1-2-3' })
  await press(page, '登録')
  await refused('郵便番号')
  await fill(page, { 郵便番号: '1500001' })
  await press(page, '登録')

  await press(page, '支払い情報')
  // This card can be registered, but the charge made with it later fails, which is the case needed
  // at the end.
  await page.locator('[name=cardNumber]').fill('4000000000000341')
  await page.locator('[name=cardHolder]').fill('NEW FAN')
  await page.locator('[name=securityCode]').fill('123')
  await page.locator('[name=expirationDate]').fill('1235')
  await page.keyboard.press('Enter')
  await page.getByText('下4桁 0341').waitFor()
  await page.getByText('認証済み').waitFor()
  // The form was submitted four times, but the long name and the short postcode were stopped in
  // the page. That leaves one save for name and phone and one for the address.
  expect(sent.count('updateUserDeliveryInfo')).toBe(2)

  await hold(page)
  await saysOnce(page, '決済に失敗しました。')
  expect(sent.variablesOf('PurchaseItemImmediately')).toMatchObject([{ inputs: { price: 4100 } }])
  // A failed payment must not leave an order behind, even though the request was sent.
  expect(await ordersOf('new')).toEqual([])
})

test('too few points hold the order back, and an item for members says so', async () => {
  const page = await openAs('new', itemPath('store-members'))
  await page.clock.install()
  await press(page, '今すぐ購入')
  await page.getByText('ポイントをチャージしてください').waitFor()
  await page.getByRole('dialog').getByText('メンバーシップ限定のアイテムです').waitFor()
  expect(await holdButton(page).isDisabled()).toBe(true)
  await press(page, '戻る')
  await press(page, 'カートに追加')
  await saysOnce(page, 'メンバーシップ限定のアイテムです')
  expect(pathOf(page)).toBe(itemPath('store-members'))
})

test('an address waits for the stored user, keeps what was typed, and leads on to the purchase', async () => {
  const page = await openAs('fan', store)
  // The store path is passed as an argument because the function runs in the page and cannot see
  // the test's variables. The entry tells the address form where to go after saving.
  await page.evaluate((direction) => {
    localStorage['CapacitorStorage.userInfoRegisterRedirect'] = JSON.stringify({ direction, address: true })
  }, store)
  const slow = await slowAnswer(page, 'userDeliveryInfo')
  await page.goto('/setting/storeDeliveryInfo')
  await fill(page, { 番地: '4-5-6' })
  // Saving before the stored user has arrived could overwrite the rest of the address with empty
  // fields, so the button waits.
  expect(await page.getByRole('button', { name: '登録' }).isDisabled()).toBe(true)
  slow.release()
  await press(page, '登録')
  await page.waitForURL(`**${store}`)
  expect(
    await askService('fan', '{ user { fullName isPhoneNumberVerified address { city line1 } } }'),
  ).toEqual({
    user: {
      fullName: '山田 あかり',
      isPhoneNumberVerified: true,
      address: { city: '渋谷区', line1: '4-5-6' },
    },
  })
})

test('the store sorts, keeps its order on the way back, and finds by keyword what it does not list', async () => {
  const page = await openPage(store)
  await press(page, '新着順')
  await page.getByRole('menuitemradio', { name: '高い順' }).click()
  await cards(page).first().filter({ hasText: 'チケット' }).click()
  await page.getByText('関連する商品').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '高い順' }).waitFor()

  for (const [keyword, found] of [
    ['特装版', '花の便り 特装版'],
    ['どこにもない', 'アイテムがありません'],
  ] as const) {
    await page.getByPlaceholder('アイテム、コレクション名で検索').fill(keyword)
    await page.keyboard.press('Enter')
    await page.getByText(found).waitFor()
    // Going back leaves the search, so the second keyword starts from the store again.
    await page.goBack()
  }
})

test('a print shows the pictures that wait further down the store', async () => {
  const page = await openPage(`/artists/${'artist'.padEnd(28, '0')}/store`)
  const waiting = page.locator('.picture img[style*="hidden"]')
  // Without a picture that is still hidden, the check below would prove nothing.
  await expect.poll(() => waiting.count()).toBeGreaterThan(0)
  await page.emulateMedia({ media: 'print' })
  // The locator still finds the picture by its inline hidden style, so a visible computed style
  // means that the print rules override it.
  expect(await waiting.last().evaluate((picture) => getComputedStyle(picture).visibility)).toBe('visible')
})

test('an item that cannot be fetched is not one that does not exist', async () => {
  const page = await openPage(store)
  await cards(page).first().waitFor()
  const comeBack = await serviceAway(page)
  await cards(page).first().click()
  await page.getByRole('alert').waitFor()
  await comeBack()
  await page.getByRole('button', { name: '今すぐ購入' }).waitFor()

  // What is stored stays when the service goes away again.
  await page.goBack()
  await page.getByText('販売中のアイテム').waitFor()
  const comeBackAgain = await serviceAway(page)
  // The wait for the failed request is set up before going forward. Checking earlier could pass
  // simply because the refresh had not failed yet.
  const failed = page.waitForEvent('requestfailed', (request) => !!request.postData()?.includes('ItemDetail'))
  await page.goForward()
  await failed
  await press(page, '1つ増やす')
  expect(await page.getByRole('alert').count()).toBe(0)
  await comeBackAgain()

  await page.goto(itemPath('nothing'))
  await page.getByText('404').waitFor()
})

test('the row of viewed items joins the store at the next visit, not on the way back', async () => {
  const page = await openAs('member', store)
  const row = page.getByText('最近みた商品')
  const answered = (text: string) =>
    page.waitForResponse((response) => !!response.request().postData()?.includes(text))
  // The listener and the click start together so that the answer cannot be missed. The quotes in
  // the search text make it match the full operation name, which keeps "ArtistStore" from matching
  // longer names.
  await Promise.all([answered('"ViewStoreItem"'), cards(page).first().click()])
  await Promise.all([answered('"ArtistStore"'), page.goBack()])
  // Waits until the stored list holds an item. The pattern stops at the first closing bracket, so
  // an empty list followed by items elsewhere does not match.
  await page.waitForFunction(() =>
    /recentlyStoreViewedItems[^\]]*Item:/.test(localStorage['CapacitorStorage.dataCache']),
  )
  // The data is already there at this point, so the missing row is a decision of the page and not
  // a matter of timing.
  expect(await row.count()).toBe(0)
  await page.reload()
  await row.waitFor()
})

test('back from the list of all collections, the store shows the first six', async () => {
  const page = await openPage(store)
  type Collection = { id: string }
  await changeAnswer<{ storeCollections: { edges: { node: Collection }[] } }>(
    page,
    'StoreCollectionsSelect',
    ({ storeCollections: { edges } }) => {
      const { node } = edges[0]!
      // Copies of the first collection with new ids fill the list up to 20. With six real ones,
      // the added ids run from more-6 to more-19.
      for (let place = edges.length; place < 20; place++)
        edges.push({ node: { ...node, id: `more-${place}` } })
    },
  )
  // The slash at the end leaves out the link to the full list itself.
  const collections = page.locator(`a[href^="${store}/collections/"]`)
  await page.locator(`a[href="${store}/collections"]`).click()
  await expect.poll(() => collections.count()).toBe(20)
  // This answer is never released, so the store has to draw its collections from what it has
  // stored, and must cut the 20 down to six.
  await slowAnswer(page, 'ArtistStoreForGuest')
  await page.goBack()
  await page.getByText('販売中のアイテム').waitFor()
  await expect.poll(() => collections.count()).toBe(6)
})
