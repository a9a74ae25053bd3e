import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { PickupUserFragment } from '#/api/fragments/events.generated'
import { pickupGoods } from '#/components/orders/pickupGoods'
import { nextPickup, remainingTimeText } from './pickupRules'

test.each([
  ['the earliest of all collections', [[300, 50], [400, 200], null], 200],
  ['none when all have begun', [[50], [100]], undefined],
])('the next pick-up is %s', (_, times, expected) => {
  const collections = times.map((own) => ({
    myPickupUsers: own?.map((pickupTime) => ({ pickupTime })) ?? null,
  }))
  expect(nextPickup(collections, 100)?.pickupTime).toBe(expected)
})

test.each([
  [24, 59, '24時間59分'],
  [1, 0, '1時間'],
  [0, 5, '5分'],
  [0, 0, '1'],
])('%i hours and %i minutes read %s', (hours, minutes, text) => {
  expect(remainingTimeText({ hours, minutes }, { hour: '時間', minute: '分' })).toBe(text)
})

test('the goods are those of this ticket, whatever else the user holds', () => {
  const shirt = { id: 'shirt', skuSettings: { units: [{ id: 'S' }, { id: 'M' }, { id: 'L' }] } }
  const ticket = fixture<PickupUserFragment>({
    userItems: [
      { item: shirt, serials: ['S', 'S', 'S', 'M'].map((id) => ({ serial: { sku: { id } } })) },
      { item: { id: 'poster' }, number: 5 },
      { item: { id: 'cancelled' }, number: 1 },
    ],
    pickupOrder: [
      { itemId: 'shirt', count: 2, serials: [{ skuId: 'S' }, { skuId: 'S' }] },
      { itemId: 'poster', count: 1, serials: [{ skuId: null }] },
    ],
  })
  const goods = pickupGoods(ticket)
  expect(goods.map(({ key, quantity }) => [key, quantity])).toEqual([
    ['S', 2],
    ['poster', 1],
  ])
})
