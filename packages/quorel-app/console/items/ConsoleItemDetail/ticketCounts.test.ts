import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { type Counted, ticketCounts } from './ticketCounts'

test.each([
  [{}, '- - - -'],
  [{ issuedNumber: 50, pendingPurchaseNumber: 2 }, '50 2 - 2'],
  [{ purchasedNumber: 3, pendingPurchaseNumber: 1, usedNumber: 4 }, '- 4 4 0'],
])('stock, sold, used and unused of %j are %s', (item, expected) => {
  expect(Object.values(ticketCounts(fixture<Counted>(item))).join(' ')).toBe(expected)
})
