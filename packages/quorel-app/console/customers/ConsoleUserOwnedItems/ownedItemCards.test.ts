/*
 * Checks how owned items are spread into cards and how those cards are filtered by use. Both tests
 * read the same cards, built once from a two-day pass held twice and a plain item without ticket
 * data.
 */
import { expect, test } from 'vitest'
import { hasStatus, ownedItemCards } from './ownedItemCards'

const serial = (skuId: string, ...days: boolean[]) => ({
  isUsed: false,
  serial: { sku: { id: skuId }, ticketStatus: { throughTicket: days.map((isUsed) => ({ isUsed })) } },
})
/**
 * Nobody holds `unheld:x-1`, so it must give no card. Both serials have used the first day, which
 * leaves 0 of 2, but only one has used the second, which leaves 1 of 2.
 */
const pass = {
  id: 'pass',
  number: 2,
  serials: [serial('a:x-1', true, true), serial('a:x-1', true, false)],
  item: {
    id: 'pass',
    skuSettings: { units: [{ id: 'unheld:x-1' }, { id: 'a:x-1' }] },
    metadata: { ticket: { throughTicket: [{ name: 'Sat' }, { name: 'Sun' }] } },
  },
}
const plain = { id: 'plain', number: 1, serials: [{ isUsed: true }], item: { id: 'plain' } }
const cards = ownedItemCards([pass, plain] as never, 'u')

test('a held variant gives a card a day, each with its own count and link', () => {
  expect(cards.map(({ dayName, unused, held, href }) => [dayName, `${unused}/${held}`, href])).toEqual([
    ['Sat', '0/2', '/console/user/u/ownedItems/pass?skuId=a-x-1&throughTicketIndex=0'],
    ['Sun', '1/2', '/console/user/u/ownedItems/pass?skuId=a-x-1&throughTicketIndex=1'],
    [undefined, '0/1', '/console/user/u/ownedItems/plain'],
  ])
})

test.each([
  [null, [true, true, true]],
  ['used', [true, false, true]],
  ['unused', [false, true, false]],
] as const)('the status %s counts a card as used only when all its tickets are', (status, shown) => {
  expect(cards.map((card) => hasStatus(card, status))).toEqual(shown)
})
