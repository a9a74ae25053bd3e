import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { cardsOf, type RewardItem, revealTimeline } from './reveal'

const prize = (itemId: string, rarity: string, count: number, owned = count) =>
  fixture<RewardItem>({ itemId, count, item: { rarity: { id: rarity } }, userItem: { number: owned } })

test.each([
  ['ten common cards', [prize('a', 'common', 10)], 4000, 15_000, []],
  [
    'a rare that was owned before',
    [prize('a', 'common', 9), prize('b', 'superrare', 1, 2)],
    4000,
    15_000,
    [],
  ],
  ['ten of one new rare', [prize('a', 'rare', 10)], 4000, 20_000, [[6500, 9500]]],
  [
    'two new rares',
    [prize('a', 'common', 1), prize('b', 'limited', 8), prize('c', 'ultrarare', 1)],
    4000,
    25_000,
    [
      [7500, 10_500],
      [20_500, 23_500],
    ],
  ],
  ['three cards', [prize('a', 'common', 3)], 3300, 7300, []],
  ['twelve cards', [prize('a', 'common', 12)], 4200, 17_200, []],
])('%s', (_, entries, firstFlip, end, closeUps) => {
  const { cues, completeAt, moments } = revealTimeline(cardsOf(entries))
  expect([cues[0]!.flipAt, completeAt]).toEqual([firstFlip, end])
  expect(cues.flatMap(({ closeUp }) => (closeUp ? [[closeUp.from, closeUp.until]] : []))).toEqual(closeUps)
  expect(moments).toEqual(moments.toSorted((one, other) => one - other))
})
