import { expect, test } from 'vitest'
import type { Ask } from '#/shell/data/sendCharge'
import { findDraw } from './movements'

test('a draw is found by its own points, not by a tip of as much', async () => {
  const spent = (id: string, type: string) => ({ node: { id, type, transactionPrepaidPoint: -300 } })
  const edges = [spent('tip', 'consume:tip'), spent('draw', 'consume:gacha')]
  const ask = (async () => ({ prepaidPointTransactions: { edges } })) as unknown as Ask
  const found = await findDraw(ask, {
    cost: { unit: 'points', amount: 300 },
    ownOf: async ([first]) => first,
  })
  expect(found?.id).toBe('draw')
})
