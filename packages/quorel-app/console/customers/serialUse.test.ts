/*
 * Checks what is read from a serial as a whole and for a single day, including missing tickets and
 * days that don't exist.
 */
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { TicketStatusDetailFragment } from '#/api/fragments/owned-items.generated'
import { serialUse } from './serialUse'

const usedAt = '2026/05/01 18:00'
const days = [
  { isUsed: true, seat: 'A-1' },
  { isUsed: false, seat: null },
]
/**
 * The two fixtures contradict their days on purpose: `begun` is unused with a used first day,
 * `over` is used with an open second day. This shows that a day's own flag wins over the ticket's.
 */
const begun = { isUsed: false, throughTicket: days }
const over = { isUsed: true, formattedUsedAt: usedAt, throughTicket: days }

test.each([
  ['no ticket', null, undefined, [false, null, null]],
  ['a used ticket', over, undefined, [true, usedAt, null]],
  ['a ticket of which one day is used', begun, undefined, [false, null, null]],
  ['its first day', begun, 0, [true, null, 'A-1']],
  ['an open day of a used ticket', over, 1, [false, usedAt, null]],
  ['a day that it lacks', over, 9, [false, usedAt, null]],
  ['a day that is no number', over, Number.NaN, [false, usedAt, null]],
])('%s', (_, ticketStatus, day, expected) => {
  const status = ticketStatus && fixture<TicketStatusDetailFragment>(ticketStatus)
  const use = serialUse({ serial: { ticketStatus: status } }, day)
  expect([use.isUsed, use.usedAt, use.seat]).toEqual(expected)
})
