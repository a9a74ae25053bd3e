import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { TicketShareConfirmFragment } from '#/api/fragments/owned-items.generated'
import { canReceive, receiptCaseOf, showsTicket } from './receiptCase'

const owned = { item: { ownedCount: 1 }, formattedExpiredAt: 'soon' }

test.each([
  [null, 'unknown', false, false],
  [{ ...owned, isExpired: true, userId: 'friend' }, 'received', false, false],
  [{ ...owned, isExpired: true }, 'expired', true, false],
  [owned, 'owned', true, false],
  [{ ...owned, item: { ownedCount: 0 } }, 'openUntil', true, true],
  [{}, 'open', true, true],
])('%j is %s', (link, ...expected) => {
  const found = receiptCaseOf(link && fixture<TicketShareConfirmFragment>(link))
  expect([found, showsTicket(found), canReceive(found)]).toEqual(expected)
})
