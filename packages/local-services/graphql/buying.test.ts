// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { expirePayment, settlePayment } from './resolvers/payments.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const ask = (query: string) => service.ask(query, demoUids.fan)
const balance = async () =>
  (await ask('{ prepaidPointBalance { balance } }')).data.prepaidPointBalance.balance

const ticket = 'kuma_bakery-collection-1-item-7'
const add = (sku: number, count = 1) =>
  ask(
    `mutation { addToCart(inputs: { itemId: "${ticket}", skuId: "sku${sku}:${ticket}", count: ${count} }) { id totalCount } }`,
  )
const stock = async () =>
  (
    await ask(
      `{ item(id: "${ticket}") { ownedCount skuSettings { units { purchasedNumber pendingPurchaseNumber } } } }`,
    )
  ).data.item

test('a checkout refuses another price, then lowers the stock and hands out the tickets', async () => {
  const before = await stock()
  await add(1)
  const { id, totalCount } = (await add(1)).data.addToCart
  expect(totalCount).toBe(2)
  const pay = (total: number) =>
    ask(
      `mutation { checkoutCart(inputs: { cartId: "${id}", totalPrice: ${total} }) { totalAmount itemOrders { serialIds } } }`,
    )
  expect((await pay(1)).errors[0].extensions.errorCode).toBe('PRICE_CHANGED')
  expect(await stock()).toEqual(before)

  const { checkoutCart } = (await pay(14_400)).data
  expect(checkoutCart.totalAmount).toBe(14_400)
  expect(checkoutCart.itemOrders[0].serialIds).toHaveLength(2)
  const after = await stock()
  expect(after.ownedCount).toBe(before.ownedCount + 2)
  expect(after.skuSettings.units[0].purchasedNumber).toBe(before.skuSettings.units[0].purchasedNumber + 2)
  expect((await ask(`{ userCart(id: "${id}") { id } }`)).data.userCart).toBeNull()
})

test('a sold-out variant is refused by name', async () => {
  expect((await add(2)).errors[0].extensions.exception.errors).toEqual([
    expect.objectContaining({ itemId: ticket, skuId: `sku2:${ticket}`, errorCode: 'ITEM_SOLD_OUT' }),
  ])
})

test('tickets paid at a convenience store arrive with the money', async () => {
  const before = await stock()
  const { purchaseItemImmediately: order } = (
    await ask(
      `mutation { purchaseItemImmediately(inputs: { itemId: "${ticket}", skuId: "sku3:${ticket}", count: 1, price: 5400, isKonbini: true }) { totalAmount pendingPurchaseItem { id } } }`,
    )
  ).data
  expect(order.totalAmount).toBe(5400)
  const held = await stock()
  expect([held.ownedCount, held.skuSettings.units[2].pendingPurchaseNumber]).toEqual([before.ownedCount, 1])
  service.graphql.control?.pay?.({ id: order.pendingPurchaseItem.id } as never)
  const paid = await stock()
  expect([paid.ownedCount, paid.skuSettings.units[2].pendingPurchaseNumber]).toEqual([
    before.ownedCount + 1,
    0,
  ])
})

test('a draw costs its points and gives as many prizes', async () => {
  const before = await balance()
  const { rollGacha } = (
    await ask(
      'mutation { rollGacha(gachaId: "hinata-gacha-2", inputs: { count: 10, gachaTicketId: "any", rollType: prepaid_point }) { gachaOrder { rewardItems { count obtainedUserItemSerials { id } } } } }',
    )
  ).data
  const prizes = rollGacha.gachaOrder.rewardItems as { count: number; obtainedUserItemSerials: unknown[] }[]
  expect(prizes.reduce((sum, { count }) => sum + count, 0)).toBe(10)
  expect(prizes.every(({ count, obtainedUserItemSerials }) => obtainedUserItemSerials.length === count)).toBe(
    true,
  )
  expect(await balance()).toBe(before - 3000)
})

const slotsOf = (id: string) =>
  service.store.get('EventCollection', id)!.pickupTime!.map(({ options }) => options!)
const [ended, underWay, full, booked] = slotsOf('pickup-goods')

function checkoutPickupCart(slot: { time?: number | null } | undefined) {
  const wishes = Object.entries({ 'pickup-goods': slot, 'pickup-photos': slotsOf('pickup-photos')[2] })
    .filter(([, wished]) => wished)
    .map(
      ([id, wished]) => `{ collectionId: "${id}", pickupTime: "${new Date(wished!.time!).toISOString()}" }`,
    )
  return ask(`mutation { checkoutCart(inputs: { cartId: "cart-pickup", isKonbini: true, pickupTimes: [${wishes}] }) {
    pickupUsers { pickupTime userItemIds } pendingPurchaseItem { id expiredAt } } }`)
}

test.each([
  ['PICKUP_TIME_REQUIRED', undefined],
  ['PICKUP_TIME_CLOSED', ended],
  ['PICKUP_TIME_FULL', full],
  ['ITEM_PURCHASE_LIMIT', booked],
])('a checkout is refused with %s', async (errorCode, slot) => {
  expect((await checkoutPickupCart(slot)).errors[0].extensions.errorCode).toBe(errorCode)
})

test('an unpaid order holds its stock and slot until it expires', async () => {
  const held = () => [
    underWay!.currentUserNumber,
    service.store.get('Item', 'pickup-goods-item')!.pendingPurchaseNumber,
  ]
  const { pickupUsers, pendingPurchaseItem } = (await checkoutPickupCart(underWay)).data.checkoutCart
  expect(pickupUsers[0]).toEqual({ pickupTime: underWay!.time, userItemIds: ['pickup-goods-item'] })
  expect(pendingPurchaseItem.expiredAt).toBe(underWay!.time! + 50 * 60_000)
  expect(held()).toEqual([9, 2])

  expirePayment(pendingPurchaseItem.id, service.store)
  expect(held()).toEqual([8, 0])
  expect(settlePayment(pendingPurchaseItem.id, service.store)).toEqual({ isPaid: false })
})

test("an item's limit counts all its variants", async () => {
  service.store.get('Item', ticket)!.purchaseLimitPerOrder = 2
  await add(1, 2)
  expect((await add(3)).errors[0].extensions.errorCode).toBe('ITEM_PURCHASE_LIMIT')
})
