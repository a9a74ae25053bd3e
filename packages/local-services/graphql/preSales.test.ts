// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { day } from './seeds/make.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const ask = (query: string) => service.ask(query, demoUids.fan)

const buy = (sale: string, itemId: string, count: number, price: number, more = '') =>
  ask(`mutation { order: purchaseItemImmediately(inputs: {
    preSaleId: "${sale}", itemId: "${itemId}", count: ${count}, price: ${price} ${more}
  }) { id pendingPurchaseItem { expiredAt } } }`)

test.each([
  ['before the period', 'presale-before', 'presale-standing', 1, 5500, 'PRE_SALE_CLOSED'],
  ['after it', 'presale-after', 'presale-standing', 1, 5500, 'PRE_SALE_CLOSED'],
  ['above the limit', 'presale-open', 'presale-standing', 5, 26_300, 'ITEM_PURCHASE_LIMIT'],
  ['a ticket of another sale', 'presale-sold-out', 'presale-standing', 1, 5500, 'NOT_FOUND'],
  ['a ticket without its type', 'presale-open', 'presale-seats', 1, 7500, 'NOT_FOUND'],
  ['a price without the fees', 'presale-open', 'presale-standing', 1, 5000, 'PRICE_CHANGED'],
])('refused: %s', async (_, sale, itemId, count, price, code) => {
  const { extensions } = (await buy(sale, itemId, count, price)).errors[0]
  expect(extensions.errorCode ?? extensions.code).toBe(code)
})

test('a voucher ends after three days, or with the sale if that is sooner', async () => {
  const deadlineIn = async (sale: string) =>
    (await buy(sale, 'presale-standing', 1, 5700, 'isKonbini: true')).data.order.pendingPurchaseItem.expiredAt
  expect(((await deadlineIn('presale-open')) - Date.now()) / day).toBeCloseTo(3)
  const { data } = await ask(
    '{ preSale(id: "presale-konbini") { firstComeFirstServed { purchasableEndedAt } } }',
  )
  expect(await deadlineIn('presale-konbini')).toBe(data.preSale.firstComeFirstServed.purchasableEndedAt)
})

test.each([
  ['the card', 1500, ''],
  ['a voucher', 1700, 'isKonbini: true'],
])('a ticket that costs points elsewhere is paid in yen by %s', async (_, price, more) => {
  const points = async () => (await ask('{ purse: prepaidPointBalance { balance } }')).data.purse.balance
  const before = await points()
  const { data } =
    await ask(`mutation { order: purchaseItemImmediately(inputs: { preSaleId: "console-sale-open",
    itemId: "advance-points", count: 1, price: ${price} ${more} }) { totalAmount paymentType } }`)
  expect([data.order, await points()]).toEqual([{ totalAmount: price, paymentType: 'cash' }, before])
})

test('a sale is sold out with its last ticket', async () => {
  const { data } = await ask(
    '{ open: preSale(id: "presale-open") { isSoldOut } gone: preSale(id: "presale-sold-out") { isSoldOut } }',
  )
  expect(data).toEqual({ open: { isSoldOut: false }, gone: { isSoldOut: true } })
})
