import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { decideDraw, decideDrawAgain, type Offer, remainingColor } from './drawRules'

const gachas = fixture<Record<'points' | 'tickets' | 'either' | 'fiveLeft', Offer>>({
  points: { gachaRollType: 'prepaid_point', price: 100 },
  tickets: { gachaRollType: 'gacha_ticket', price: null },
  either: { gachaRollType: 'gacha_ticket', price: 100 },
  fiveLeft: { gachaRollType: 'gacha_ticket', isLimited: true, remainingLimitedItemCount: 5 },
})

test.each([
  ['points', 1, 9, 100, 'confirmByPoint'],
  ['points', 10, 99, 999, 'pointShortage'],
  ['tickets', 10, 10, 0, 'confirmByTicket'],
  ['tickets', 1, 0, 9999, 'ticketSheet'],
  ['either', 1, 1, 9999, 'confirmByTicket'],
  ['either', 1, 0, 100, 'ticketShortage'],
  ['either', 1, 0, 99, 'ticketSheet'],
  ['either', 10, 9, 9999, 'ticketSheet'],
] as const)('a draw of %s × %i with %i tickets and %i points: %s', (gacha, count, tickets, balance, step) => {
  expect(decideDraw(gachas[gacha], count, { tickets, balance }, true)).toBe(step)
})

test('where there are no points, only a gacha with a price still offers tickets', () => {
  const empty = { tickets: 0, balance: 0 }
  expect(decideDraw(gachas.tickets, 1, empty, false)).toBe('notEnoughTickets')
  expect(decideDraw(gachas.either, 1, empty, false)).toBe('ticketSheet')
})

test.each([
  ['points', 10, 0, 1000, 'confirmByPoint'],
  ['points', 10, 99, 999, null],
  ['tickets', 1, 3, 0, 'confirmByTicket'],
  ['tickets', 10, 3, 9999, null],
  ['either', 10, 10, 0, 'confirmByTicket'],
  ['either', 10, 3, 1000, 'ticketShortage'],
  ['either', 10, 3, 999, null],
  ['fiveLeft', 1, 10, 0, 'confirmByTicket'],
  ['fiveLeft', 10, 10, 0, null],
] as const)('again of %s × %i with %i tickets and %i points: %s', (gacha, count, tickets, balance, step) => {
  expect(decideDrawAgain(gachas[gacha], count, { tickets, balance })).toBe(step)
})

test.each([
  [1, 10, false, 'error.text'],
  [2, 10, false, 'text.primary'],
  [0, 0, false, 'text.primary'],
  [1, 10, true, 'text.hint'],
])('%i of %i left, disabled %s: %s', (remainingLimitedItemCount, totalLimitedItemCount, disabled, color) => {
  expect(
    remainingColor({ remainingLimitedItemCount, totalLimitedItemCount, isLimited: true }, disabled),
  ).toBe(color)
})
