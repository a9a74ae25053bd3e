// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

let uid: string = demoUids.fan
const service = createTestService()
const ask = (query: string) => service.ask(query, uid)
const purse = async () =>
  (await ask('{ prepaidPointBalance { balance } user { gachaTicket(id: "t") { available } } }')).data

const roll = (gacha: string, count: number, type = 'gacha_ticket') =>
  `rollGacha(gachaId: "${gacha}", inputs: { count: ${count}, gachaTicketId: "t", rollType: ${type} }) { gachaOrder { id } }`

test.each([
  [roll('neon_parade-gacha-4', 1), 'For members only.'],
  [roll('hinata-gacha-12', 1), 'The gacha has ended.'],
  [roll('hinata-gacha-1', -1), 'A roll is of one or ten draws.'],
  [roll('hinata-gacha-3', 1, 'prepaid_point'), 'The gacha is not drawn that way.'],
  [roll('hinata-gacha-10', 10), 'There is no item set available.'],
  [
    'purchaseGachaTicketByPoint(gachaTicketId: "t", inputs: { count: 9, point: 100 }) { count }',
    'No such pack.',
  ],
  ['purchaseGachaTicketByPointInBulk(gachaTicketId: "t", inputs: { point: 500 }) { count }', 'No such pack.'],
])('%s is refused and takes nothing', async (field, message) => {
  const before = await purse()
  expect((await ask(`mutation { ${field} }`)).errors[0].message).toBe(message)
  expect(await purse()).toEqual(before)
})

test('a draw lowers the stock, and its order answers its owner alone', async () => {
  const { id } = (await ask(`mutation { ${roll('hinata-gacha-10', 1)} }`)).data.rollGacha.gachaOrder
  const order = async () =>
    (await ask(`{ user { gachaOrder(id: "${id}") { gacha { remainingLimitedItemCount } } } }`)).data.user
      .gachaOrder
  expect(await order()).toEqual({ gacha: { remainingLimitedItemCount: 4 } })
  uid = demoUids.newFan
  expect(await order()).toBeNull()
})
