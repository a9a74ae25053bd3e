// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { setBonusDays } from './resolvers/loginBonuses.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const ask = (query: string) => service.ask(query, demoUids.newFan)
const balance = async () =>
  (await ask('{ prepaidPointBalance { balance } }')).data.prepaidPointBalance?.balance ?? 0

test('without a card no points are sold', async () => {
  const before = await balance()
  const { errors } = await ask(`mutation {
    chargePrepaidPoint(inputs: { prepaidPointId: "point", purchasablePrepaidPointId: "web-points-500" }) { id } }`)
  expect(errors[0].extensions.errorCode).toBe('NO_PAYMENT_SOURCE')
  expect(await balance()).toBe(before)
})

test("a login bonus credits only today's entry, and that once", async () => {
  const obtain = (day: number) =>
    ask(`mutation { obtainLoginBonus(inputs: { loginBonusId: "login-bonus", bonusKey: "${day}" }) { id } }`)
  setBonusDays({ daily: 2 }, service.store)
  const before = await balance()
  for (const day of [1, 4]) expect((await obtain(day)).errors).toHaveLength(1)
  await obtain(2)
  await obtain(2)
  expect(await balance()).toBe(before + 20)
})
