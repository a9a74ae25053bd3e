// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

function as(uid: string) {
  const service = createTestService()
  const ask = (query: string) => service.ask(query, uid)
  /** The code of the refusal, or the points that it took. */
  return async (mutation: string) => {
    const balance = async () =>
      (await ask('{ prepaidPointBalance { balance } }')).data.prepaidPointBalance?.balance ?? 0
    const before = await balance()
    const { errors } = await ask(`mutation { ${mutation} { id } }`)
    const taken = before - (await balance())
    return errors && !taken ? errors[0].extensions.errorCode : taken
  }
}

const buy = (itemId: string, count: number, price: number) =>
  `purchaseItemImmediately(inputs: { itemId: "${itemId}", count: ${count}, price: ${price} })`
const take = (itemId: string, sku?: number) =>
  `purchaseItemByPoint(itemId: "${itemId}", prepaidPoint: 0 ${sku ? `skuId: "sku${sku}:${itemId}"` : ''})`

const fan = as(demoUids.fan)

test.each([
  ['points pay the fees, for each piece and once an order', buy('store-fees', 2, 690), 690],
  ['a price without the fees', buy('store-fees', 2, 600), 'PRICE_CHANGED'],
  ['a price without the shipping', buy('store-shipped', 1, 3500), 'PRICE_CHANGED'],
  ['a free variant of a priced item is free', take('store-free-variants', 1), 0],
  ['a priced variant of a free item is not', take('store-priced-variant', 2), 'PRICE_CHANGED'],
  ['more than the allowance of a listed buyer', buy('store-restricted', 3, 900), 'ITEM_PURCHASE_LIMIT'],
  ['the allowance', buy('store-restricted', 2, 600), 600],
])('%s', async (_, mutation, outcome) => {
  expect(await fan(mutation)).toBe(outcome)
})

test('who is not on the list of buyers is refused', async () => {
  expect(await as(demoUids.artist)(buy('store-restricted', 1, 300))).toBe('NOT_PURCHASABLE_USER')
})
