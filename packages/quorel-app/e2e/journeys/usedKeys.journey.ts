/*
 * Checks that a payment whose outcome is unclear is neither lost nor made twice. Each entry of
 * payments describes one way to buy, and begin sets how the service treats a used key, opens the
 * page and records the idempotency key of each payment request. The tests then lose, refuse or
 * turn away an answer, pay again and compare the keys with the orders or balances. The last tests
 * follow a lost answer through sign-outs and changes of account.
 */
import type { Page, Route } from 'playwright-core'
import { afterEach, expect, test } from 'vitest'
import { control, login, openBrowser, press } from '../browser'
import { askService, balanceOf, failAfterwards, ordersOf } from '../service'
import { endSessionsOf } from '../signedIn'
import { signIn, signOut } from '../steps/accounts'
import { arrive, see } from '../steps/page'

const { openAs, expectFault } = openBrowser()

// The mode belongs to the service and outlives a test. The tests that do not call begin rely on
// finding "replay" here.
afterEach(() => control('graphql/keys', { used: 'replay' }))

const unknown = '結果を確認できませんでした。'
const taken = 'お支払い済みかもしれません。'

interface Payment {
  /**
   * The field is what the service is told to fail, the operation is what the page's request is
   * recognised by. They can differ: the ticket and the item share a field but not an operation.
   */
  field: string
  operation: string
  /** Up to the button that pays. */
  open: (page: Page) => Promise<void>
  pay: (page: Page) => Promise<void>
  told: string
}

const store = '/artists/mizuki0000000000000000000000/store/items'

async function hold(page: Page) {
  const button = page.getByRole('button', { name: '長押しで注文を確定する' })
  await expect.poll(() => button.isEnabled()).toBe(true)
  // Both waits start before the mouse goes down. The button is held until the payment is sent or
  // the question appears, whichever comes first, and Promise.any ignores the other one running
  // into its timeout.
  const sent = page.waitForRequest((request) => !!request.postData()?.includes('PurchaseItemImmediately'))
  const asked = page.getByText(taken).waitFor()
  await button.hover()
  await page.mouse.down()
  await Promise.any([sent, asked])
  await page.mouse.up()
}

const payments: [string, Payment][] = [
  [
    'points',
    {
      field: 'chargePrepaidPoint',
      operation: 'ChargePrepaidPoint',
      open: async (page) => void (await page.goto('/wallet/prepaidPoint/charge')),
      async pay(page) {
        await page.getByText('¥550', { exact: true }).click()
        await press(page, '購入する')
      },
      told: '500ポイントの購入が完了しました。',
    },
  ],
  [
    'a cart',
    {
      field: 'checkoutCart',
      operation: 'checkoutCart',
      async open(page) {
        const query = 'mutation { cart: addToCart(inputs: { itemId: "store-fees", count: 1 }) { id } }'
        // The cart is made directly at the service, so the test depends on the checkout and not on
        // the store's pages.
        const { cart } = await askService<{ cart: { id: string } }>('fan', query)
        await page.goto(`/carts/${cart.id}`)
        await press(page, '購入手続きに進む')
        await press(page, '確認画面に進む')
      },
      pay: (page) => press(page, '注文を確定する'),
      told: 'ご注文が完了しました。',
    },
  ],
  [
    'an item',
    {
      field: 'purchaseItemImmediately',
      operation: 'PurchaseItemImmediately',
      async open(page) {
        await page.goto(`${store}/store-fees`)
        await press(page, '今すぐ購入')
      },
      pay: hold,
      told: 'ご注文が完了しました。',
    },
  ],
  [
    'a ticket',
    {
      field: 'purchaseItemImmediately',
      operation: 'PurchaseFirstComeFirstServed',
      async open(page) {
        await page.goto('/preSales/presale-open/firstComeFirstServed?itemId=presale-standing&quantity=1')
        await page.getByRole('checkbox').check()
        await press(page, '購入内容の確認に進む')
      },
      pay: (page) => press(page, '購入する'),
      told: 'ご注文が完了しました。',
    },
  ],
]

async function begin({ operation, open }: Payment, used: string) {
  await control('graphql/keys', { used })
  const page = await openAs('fan', '/robots.txt')
  await page.clock.install()
  await open(page)
  // The array is handed out while still empty and fills with each payment request, so callers see
  // later keys in it as well.
  const keys: (string | undefined)[] = []
  page.on('request', (request) => {
    // The quotes make the whole name match, so an operation whose name merely contains this one is
    // not counted.
    if (request.postData()?.includes(`"${operation}"`))
      keys.push(request.headers()['x-quorel-idempotency-key'])
  })
  return { page, keys }
}

const ways = ['conflict', 'remember']
/**
 * Two ways and four payments give eight cases, which both of the following tables run through.
 */
const cases = ways.flatMap((used) => payments.map(([name, payment]) => [name, used, payment] as const))

test.each(cases)(
  '%s whose key is then met with "%s" was bought once, and is found',
  async (_, used, payment) => {
    expectFault('409')
    const orders = (await ordersOf('fan')).length
    const { page, keys } = await begin(payment, used)
    // The purchase is made and only its answer fails. The second press must therefore repeat the
    // first key, by which the service can recognise the purchase.
    await failAfterwards(payment.field)
    await payment.pay(page)
    await see(page, unknown)
    await payment.pay(page)
    await see(page, payment.told)
    expect([keys.length, keys[0] === keys[1]]).toEqual([2, true])
    // Points raise the balance but make no order, so the history grows by 0 for them and by 1 for
    // the others.
    const isOrder = payment.field !== 'chargePrepaidPoint'
    expect((await ordersOf('fan')).length).toBe(orders + Number(isOrder))
  },
)

test.each(cases)(
  '%s that was not bought, and whose key brings only "%s", is bought anew after a question',
  async (_, used, payment) => {
    expectFault('409')
    const { page, keys } = await begin(payment, used)
    // This time the failure comes instead of the purchase, so repeating the key cannot bring up a
    // result.
    await control('graphql/fail', { field: payment.field, code: 'INTERNAL_SERVER_ERROR' })
    await payment.pay(page)
    await see(page, unknown)
    await payment.pay(page)
    await expect.poll(() => keys.length).toBe(2)
    await page.getByText(unknown).waitFor()
    // It may be at work still.
    await payment.pay(page)
    await see(page.getByRole('dialog'), taken)
    // The third press brings the question and sends nothing. Only the consent below creates a new
    // key.
    expect(keys).toHaveLength(2)
    await press(page, 'もう一度支払う')
    await see(page, payment.told)
    // Three requests with two keys: the first key twice, then a fresh one after the question.
    expect([keys.length, new Set(keys).size]).toEqual([3, 2])
  },
)

test.each(payments)('%s that a busy service turns away is bought with the next press', async (_, payment) => {
  expectFault('429')
  const { page, keys } = await begin(payment, 'replay')
  const isPayment = (route: Route) => route.request().postDataJSON().operationName === payment.operation
  // Turns away the payment alone. The page's other queries pass on, so nothing else on it breaks.
  const turnAway = (route: Route) => (isPayment(route) ? route.fulfill({ status: 429 }) : route.fallback())
  await page.route('**/local/graphql', turnAway)
  await payment.pay(page)
  await see(page, '混み合っています。')
  await page.unroute('**/local/graphql', turnAway)
  await payment.pay(page)
  await see(page, payment.told)
  // A request turned away with 429 was not carried out, so the next press takes a new key and
  // needs no question.
  expect([keys.length, new Set(keys).size]).toEqual([2, 2])
})

test('a purchase goes through while the history is away', async () => {
  const page = await openAs('fan', `${store}/store-fees`)
  // Ordered after the page has opened, so the failure is there for a look at the history during
  // the purchase.
  await control('graphql/fail', { field: 'userCartTransactionOrders' })
  await press(page, '今すぐ購入')
  await hold(page)
  await see(page, 'ご注文が完了しました。')
})

async function buyPoints(page: Page) {
  await page.getByText('¥550', { exact: true }).click()
  await press(page, '購入する')
}

test('whoever is signed out after a lost answer, and comes back, pays once', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', '/wallet/prepaidPoint/charge')
  await failAfterwards('chargePrepaidPoint')
  await buyPoints(page)
  await see(page, unknown)
  expectFault('400')
  await endSessionsOf('fan')
  // The reload discards what the page held in memory, so the open payment must be remembered
  // elsewhere to be found after the login.
  await page.reload()
  await login(page)
  await arrive(page, '/wallet/prepaidPoint/charge')
  await buyPoints(page)
  await see(page, '購入は1件です')
  // Two purchases were pressed, yet the balance rises by 500 once.
  expect(await balanceOf('fan')).toBe(before + 500)
})

test('whoever signs out after a lost answer pays once, and the next user of the device at once', async () => {
  const before = [await balanceOf('fan'), await balanceOf('card')]
  const page = await openAs('fan', '/wallet/prepaidPoint/charge')
  await failAfterwards('chargePrepaidPoint')
  await buyPoints(page)
  await see(page, unknown)

  await signOut(page)
  await signIn(page, 'card@example.com')
  await page.goto('/wallet/prepaidPoint/charge')
  await buyPoints(page)
  await see(page, '500ポイントの購入が完了しました。')

  await signOut(page)
  // A new page of the same context shares the storage but not the memory of the first, and the
  // fan's open payment must still be found from there.
  const other = await page.context().newPage()
  await signIn(other, 'fan@example.com')
  await other.goto('/wallet/prepaidPoint/charge')
  await buyPoints(other)
  await see(other, '購入は1件です')
  // The fan pressed twice and the card account once, and each gains 500. One account's open
  // payment neither blocks the other nor is forgotten because of it.
  expect([await balanceOf('fan'), await balanceOf('card')]).toEqual([before[0]! + 500, before[1]! + 500])
})
