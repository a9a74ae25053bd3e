// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { trader, collector, fan } = demoUids

afterEach(() => vi.useRealTimers())

async function ask(who: string, query: string) {
  const { data, errors } = await service.ask(query, who)
  return { ...data, refusal: errors?.[0].extensions.errorCode }
}

const side = (itemId: string) => `[{ itemId: "${itemId}", serialId: "${itemId}-serial-1" }]`
const request = (who: string, offered: string, wanted = 'trade-circle') =>
  ask(
    who,
    `mutation { trade: createTradeRequest(inputs: { providableItems: ${side(offered)},
      candidateUserId: "${trader}", candidateItems: ${side(wanted)} }) { id candidates { id } } }`,
  )

async function standing() {
  const { purse, own, theirs } = await ask(
    collector,
    `{ purse: prepaidPointBalance { balance }
       own: userTradableUserItems { edges { node { ... on UserItem { id } } } }
       theirs: portfolio(id: "trade-circle", userId: "${trader}") { serials { isProtected } } }`,
  )
  const isOffered = JSON.stringify(own).includes('trade-line')
  return { points: purse.balance, isOffered, isLocked: theirs.serials[0].isProtected }
}

type Trade = { id: string; candidates: [{ id: string }] }
const settle = (who: string, verb: string) => (trade: Trade) =>
  ask(
    who,
    `mutation { ${verb}TradeRequest(inputs: { id: "${trade.id}", tradeCandidateId: "${trade.candidates[0].id}" }) { id } }`,
  )

test.each([
  ['declined', settle(trader, 'decline')],
  ['cancelled', settle(collector, 'cancel')],
  ['expired', () => vi.setSystemTime(Date.now() + 8 * 86_400_000)],
])('a request costs nothing, and holds both copies until it is %s', async (_, end) => {
  const { trade } = await request(collector, 'trade-line')
  expect(await standing()).toEqual({ points: 1000, isOffered: false, isLocked: true })
  expect((await request(collector, 'trade-arch')).refusal).toBe('ITEM_NOT_TRADABLE')
  expect((await request(collector, 'trade-line', 'trade-square')).refusal).toBe('ITEM_NOT_TRADABLE')
  await end(trade)
  expect(await standing()).toEqual({ points: 1000, isOffered: true, isLocked: false })
})

test('only the two parties write to each other', async () => {
  const write =
    'mutation { said: createTradeComment(id: "trade-in_progress", inputs: { content: "やあ" }) { id } }'
  const answers = await Promise.all([trader, collector, fan].map((who) => ask(who, write)))
  expect(answers.map(({ said }) => !!said)).toEqual([true, true, false])
})
