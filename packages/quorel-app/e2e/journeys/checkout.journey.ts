import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, expectFault, login, openBrowser, pathOf, phone, press } from '../browser'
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
import { codeFor } from '../steps/accounts'
import { follow, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const storeItem = (id: string) => `/artists/mizuki0000000000000000000000/store/items/${id}`

async function fillCart(account: 'fan' | 'new', itemId: string) {
  const query = `mutation { cart: addToCart(inputs: { itemId: "${itemId}", count: 1 }) { id } }`
  return `/carts/${(await askService<{ cart: { id: string } }>(account, query)).cart.id}`
}

async function amountToPay(page: Page) {
  const bill = page.getByRole('region', { name: 'ご請求内容' })
  return Number((await bill.innerText()).match(/([\d,]+)\s*$/)?.[1]?.replaceAll(',', ''))
}

async function toConfirmation(page: Page) {
  await press(page, '購入手続きに進む')
  await press(page, '確認画面に進む')
  await button(page, '注文を確定する').waitFor()
}

test('quick presses end in one count on screen and at the service, and the checkout waits for them', async () => {
  const page = await openAs('fan', '/carts/cart-points')
  const line = page.getByRole('group', { name: '花の便り' })
  await line.waitFor()
  await line.evaluate((row: HTMLElement) => {
    const [, minus, plus] = row.querySelectorAll('button')
    for (const step of [plus, plus, plus, minus, plus, plus, minus, plus, plus, minus]) step?.click()
  })
  await expect.poll(() => line.getByRole('status').innerText()).toBe('6')
  await press(page, '購入手続きに進む')
  await see(page, '数量: 6')

  await page.goBack()
  await page.getByRole('group', { name: 'スケッチの習作 着彩' }).getByRole('button', { name: '削除' }).click()
  await page.getByRole('group', { name: 'スケッチの習作 線画' }).waitFor()
  await expect
    .poll(() => askService('fan', '{ userCart(id: "cart-points") { totalCount } }'))
    .toEqual({ userCart: { totalCount: 7 } })
  await see(page, '1,800')
})

test('a double press orders once; after a lost answer the next press opens that order', async () => {
  const [balance, orders] = [await balanceOf('fan'), await ordersOf('fan')]
  const page = await openAs('fan', '/carts')
  const sent = watchOperations(page)
  await page.locator('a[href="/carts/cart-points"]').click()
  await toConfirmation(page)
  expect(await amountToPay(page)).toBe(1970)
  await loseAnswer('checkoutCart')
  await doublePress(button(page, '注文を確定する'))
  await see(page, '結果を確認できませんでした。')
  expect(sent.count('checkoutCart')).toBe(1)

  await press(page, '注文を確定する')
  await see(page, 'ご注文が完了しました。')
  const [order, ...earlier] = await ordersOf('fan')
  expect(pathOf(page)).toBe(`/carts/${order?.id}/completed`)
  expect(earlier).toEqual(orders)
  expect(await balanceOf('fan')).toBe(balance - 1970)

  await page.goBack()
  await page.waitForURL('**/carts')
  await page.locator('a[href="/carts/cart-pickup"]').waitFor()
  expect(await page.locator('a[href="/carts/cart-points"]').count()).toBe(0)
})

test('a reload after a lost answer leads to the cart list', async () => {
  const { length } = await ordersOf('fan')
  const page = await openAs('fan', await fillCart('fan', 'store-fees'))
  await toConfirmation(page)
  await loseAnswer('checkoutCart')
  await press(page, '注文を確定する')
  await see(page, '結果を確認できませんでした。')
  await page.reload()
  await page.waitForURL('**/carts')
  expect(await ordersOf('fan')).toHaveLength(length + 1)
})

test('a cart that the service keeps when its order has emptied it was bought, and offers no other order', async () => {
  const { length } = await ordersOf('fan')
  const cartPath = await fillCart('fan', 'store-fees')
  const page = await openAs('fan', cartPath)
  await toConfirmation(page)
  await loseAnswer('checkoutCart')
  await press(page, '注文を確定する')
  await see(page, '結果を確認できませんでした。')

  const emptied = { __typename: 'UserCart', id: cartPath.split('/')[2], totalCount: 0, items: [] }
  const unset = { paymentType: 'prepaid_point', artist: null, checkoutFees: null }
  for (const operation of ['UserCart', 'StoreItemPurchaseConfirmation'])
    await changeAnswer<{ userCart: object | null }>(page, operation, (data) => {
      data.userCart ??= { ...emptied, ...unset }
    })
  await changeAnswer<{ checkoutCart: object | null }>(page, 'checkoutCart', (data, answer) => {
    data.checkoutCart = null
    answer.errors = [{ message: 'The cart is empty.', extensions: { code: 'BAD_USER_INPUT' } }]
  })
  await press(page, '注文を確定する')
  await see(page, 'ご注文が完了しました。')
  expect(await ordersOf('fan')).toHaveLength(length + 1)
  await page.goto(`${cartPath}/confirm`)
  await page.waitForURL('**/carts')
})

test('a card pays what the screen shows, after a refusal that says what to do', async () => {
  const page = await openAs('fan', '/carts/cart-hinata/confirm')
  const sent = watchOperations(page)
  await page.waitForURL('**/carts/cart-hinata/proceed')
  await press(page, '確認画面に進む')
  const amount = await amountToPay(page)
  await control('graphql/fail', { field: 'checkoutCart', errors: [{ errorCode: 'ITEM_PURCHASE_LIMIT' }] })
  await press(page, '注文を確定する')
  await see(page, '数量を変更する')
  await press(page, '注文を確定する')
  await press(page, 'ストア購入内容を確認する')
  await see(page, '購入明細')
  expect(sent.variablesOf('checkoutCart')[1]).toEqual({
    inputs: { cartId: 'cart-hinata', totalPrice: amount, isKonbini: false, pickupTimes: [] },
  })
  expect((await ordersOf('fan'))[0]?.totalAmount).toBe(amount)
})

test('goods for an event are booked from another time zone and paid at a convenience store', async () => {
  const page = await openAs('fan', '/carts/cart-pickup', { ...phone, timezoneId: 'America/New_York' })
  const sent = watchOperations(page)
  await press(page, '購入手続きに進む')
  await page.getByRole('radio', { name: /コンビニ決済/ }).check()
  await page.getByLabel('氏名').fill('')
  await see(page, /氏名.*空白/)
  expect(await button(page, '確認画面に進む').isDisabled()).toBe(true)
  await page.getByLabel('氏名').fill('山田 花子')
  await press(page, '確認画面に進む')
  await see(page, /受け取り日時.*空白/)

  const slots = '{ pickupTime { options { time } } }'
  const { event } = await askService<{
    event: { eventCollections: { edges: { node: { pickupTime: { options: { time: number } }[] } }[] } }
  }>(
    'fan',
    `{ event(id: "pickup-event") { eventCollections { edges { node { ... on EventCollection ${slots} } } } } }`,
  )
  const [goods = [], photos = []] = event.eventCollections.edges.map(({ node }) =>
    node.pickupTime.map(({ options }) => options.time),
  )
  const inTokyo = (time = 0) => `${new Date(time + 9 * 3_600_000).toISOString().slice(0, 19)}+09:00`
  async function tapSlot(time = 0) {
    const there = inTokyo(time)
    const sheet = page.getByRole('dialog')
    await sheet.getByRole('button', { name: there.slice(5, 10).replace('-', '/') }).click()
    await sheet.getByRole('button', { name: new RegExp(`^${there.slice(11, 16)}`) }).click()
  }
  await button(page, /今すぐ受取/).click()
  await tapSlot(goods[3])
  await see(page, '受け渡し商品の上限：3を超えています。')
  await page.keyboard.press('Escape')
  await button(page, /日時を選択してください/).click()
  await tapSlot(photos[3])
  await press(page, '決定する')
  // Whoever leaves for something that is missing finds all choices again.
  await page.goBack()
  await button(page, '購入手続きに進む').waitFor()
  await page.goForward()
  await press(page, '確認画面に進む')

  expect(await amountToPay(page)).toBe(3520)
  await press(page, '注文を確定する')
  await see(page, /支払い期限：\d{4}/)
  const completion = page.url()
  const pickupTimes = [
    { collectionId: 'pickup-goods', pickupTime: inTokyo(goods[1]) },
    { collectionId: 'pickup-photos', pickupTime: inTokyo(photos[3]) },
  ]
  expect(sent.variablesOf('checkoutCart')).toEqual([
    {
      inputs: {
        cartId: 'cart-pickup',
        totalPrice: 3520,
        isKonbini: true,
        fullName: '山田 花子',
        pickupTimes,
      },
    },
  ])
  const [voucher] = await Promise.all([page.context().waitForEvent('page'), press(page, '決済手順へすすむ')])
  // What is owed stays what was ordered.
  await askService(
    'ryo_kanzaki',
    'mutation { artistUpdateItem(id: "pickup-goods-item", inputs: { price: 9000 }) { id } }',
  )
  await page.goto('/paymentStatus')
  await page.getByRole('link', { name: /決済待ち.*¥3,520/ }).click()
  expect(await page.getByText('支払い金額').locator('../..').innerText()).toContain('3,520')
  // Nothing is owned yet, for which a service may also have null.
  type Answer = { userCartTransactionOrder: { items: { item: { ownedCount: number | null } }[] } }
  await changeAnswer<Answer>(page, 'StorePurchaseOrderDetail', ({ userCartTransactionOrder: { items } }) => {
    for (const { item } of items) item.ownedCount ||= null
  })
  await page.goto('/purchaseOrders')
  await page.locator('a[href^="/purchaseOrders/"]').first().click()
  await follow(page, /サイン入りフォト/)
  await button(page, 'カートに追加').waitFor()
  await press(voucher, '支払う')
  await see(voucher, 'お支払いが完了しました')

  await page.goto(completion)
  await see(page, 'ご注文が完了しました。')
  await press(page, 'ストア購入内容を確認する')
  await see(page, '購入明細')
  await page.goto('/purchaseOrders')
  await expect.poll(() => page.locator('a[href^="/purchaseOrders/"]').first().innerText()).toContain('3,520')
})

test('a sold-out line stops the checkout, a lost connection is told as that, and an emptied cart is left', async () => {
  const page = await openAs('fan', '/carts/cart-sold-out')
  await button(page, '購入手続きに進む').waitFor()
  const comeBack = await serviceAway(page)
  await press(page, '購入手続きに進む')
  expect(await page.getByRole('alert').innerText()).not.toContain('情報が変更された')
  await comeBack()
  await press(page, '購入手続きに進む')
  const line = page.getByRole('group').filter({ hasText: '在庫が足りません' })
  await line.waitFor()
  expect(await line.getByRole('button').last().isDisabled()).toBe(true)
  await line.getByRole('button', { name: '削除' }).click()
  await press(page, '削除')
  await page.waitForURL('**/carts')
})

test('a cart whose deletion was carried out unheard leaves the list', async () => {
  await fillCart('new', 'store-fees')
  const page = await openAs('new', '/carts')
  await loseAnswer('deleteCart')
  await press(page, '削除する')
  await page.getByRole('dialog').getByRole('button', { name: '削除する' }).click()
  await see(page, 'カート内に商品はありません。')
  expect(await page.getByRole('alert').count()).toBe(0)
})

test.each([
  ['store-fees', 'ポイント残高が不足しています。'],
  ['pickup-goods-item', '支払い情報が登録されていません'],
])('a new fan is told why %s cannot be paid', async (itemId, reason) => {
  const page = await openAs('new', await fillCart('new', itemId))
  await press(page, '購入手続きに進む')
  await see(page, reason)
  expect(await button(page, '確認画面に進む').isDisabled()).toBe(true)
})

async function cartOfGuest(itemId: string) {
  const page = await openPage(storeItem(itemId))
  await press(page, 'カートに追加')
  await page.getByRole('link', { name: 'カートを見る' }).click()
  await button(page, '新規登録して購入手続きへ').waitFor()
  return { page, cartPath: pathOf(page) }
}

test('a guest signs up, verifies the phone, gives an address and pays for the cart', async () => {
  const { page, cartPath } = await cartOfGuest('store-shipped')
  await press(page, '新規登録して購入手続きへ')
  await page.getByLabel('ニックネーム').fill('あおい')
  await page.getByLabel('メールアドレス').fill('aoi@example.com')
  await page.getByLabel('パスワード', { exact: true }).fill('password1')
  await press(page, '登録')
  await page.getByPlaceholder('認証コード').waitFor()
  await page.getByPlaceholder('認証コード').fill(await codeFor('aoi@example.com'))
  await press(page, '認証')

  for (const step of ['次へ', '次へ', 'はじめる']) await press(page, step)
  await page.getByLabel('氏名').fill('青井 葵')
  await page.getByLabel('電話番号').fill('08011112222')
  await press(page, '登録')
  await press(page, '認証する')
  await page.getByPlaceholder('6桁の認証コードを入力').waitFor()
  await loseAnswer('verifySMSCode')
  await page.getByPlaceholder('6桁の認証コードを入力').fill(await codeFor('08011112222'))
  await press(page, '認証')
  const address = { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '1-2-3' }
  for (const [name, value] of Object.entries(address)) await page.locator(`[name=${name}]`).fill(value)
  await press(page, '登録')

  await page.waitForURL(`**${cartPath}/proceed`)
  await page.getByRole('radio', { name: /コンビニ決済/ }).check()
  await press(page, '確認画面に進む')
  expect(await amountToPay(page)).toBe(4300)
  await press(page, '注文を確定する')
  await see(page, '期限までに決済を行ってください。')
})

test('a guest who logs in finds the cart again', async () => {
  const { page, cartPath } = await cartOfGuest('store-fees')
  await page.getByRole('link', { name: 'ログインして購入手続きへ' }).click()
  await login(page)
  await page.waitForURL(`**${cartPath}**`)
  await see(page, '花の便り')
  expect(pathOf(page)).toContain(cartPath)
})

test("a guest's cart joins the list that the login has led to", async () => {
  const { page } = await cartOfGuest('store-fees')
  await page.goto('/carts')
  await see(page, '商品数：1')
  const linking = await slowAnswer(page, 'linkAnonymousAccount')
  await page.goto('/login?redirectUri=%2Fcarts')
  await login(page, 'card@example.com')
  await see(page, 'カート内に商品はありません。')
  linking.release()
  await see(page, '商品数：1')
})

test('a completion that cannot be fetched claims nothing, and leads to the order', async () => {
  const page = await openAs('fan', '/carts')
  await control('graphql/fail', { field: 'userCartTransactionOrder' })
  expectFault('Ordered failure')
  await page.goto('/carts/order-refunded/completed')
  await page.getByRole('alert').waitFor()
  expect(await page.getByText('ご注文が完了しました。').count()).toBe(0)
  await press(page, 'ストア購入内容を確認する')
  await see(page, '返金金額')
})

test('a cart that another window has ordered says so, and the balance is the true one', async () => {
  const cart = await fillCart('fan', 'store-fees')
  const windows = [await openAs('fan', cart), await openAs('fan', cart)] as const
  for (const window of windows) await toConfirmation(window)
  const [page, other] = windows
  await press(other, '注文を確定する')
  await see(other, 'ご注文が完了しました。')
  await press(page, '注文を確定する')
  await see(page, 'このカートは購入済みか、削除されています。')
  await page.waitForURL('**/carts')
  await page.goto('/wallet')
  await see(page, (await balanceOf('fan')).toLocaleString('en'))
})
