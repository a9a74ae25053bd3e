import { expect, test } from 'vitest'
import { type DatedEvent, eventStatus } from './eventStatus'

const day = 86_400_000
const inDays = (days: number | null) => (days === null ? null : Date.now() + days * day)

const lottery = (start: number | null, end: number | null) => ({
  node: {
    id: 'sale',
    type: 'lottery' as const,
    lottery: { applicationStartedAt: inDays(start), applicationEndedAt: inDays(end) },
    firstComeFirstServed: null,
  },
})
const firstCome = (start: number | null, end: number | null) => ({
  node: {
    id: 'sale',
    type: 'first_come_first_served' as const,
    lottery: null,
    firstComeFirstServed: { purchasableStartedAt: inDays(start), purchasableEndedAt: inDays(end) },
  },
})
const event = (
  start: number | null,
  end: number | null,
  ...edges: ReturnType<typeof lottery | typeof firstCome>[]
) => ({ startedAt: inDays(start), endedAt: inDays(end), preSales: { edges } }) as DatedEvent

test.each([
  ['lottery open', event(30, 31, lottery(-1, 1)), 'ongoingPreSale'],
  ['lottery opens tomorrow', event(30, 31, lottery(1, 2)), 'upcomingPreSale'],
  ['one sale has no start', event(30, 31, firstCome(null, 2), lottery(1, 2)), 'upcoming'],
  ['one of two sales is open', event(30, 31, firstCome(-1, 2), lottery(1, 2)), 'ongoingPreSale'],
  ['sales closed, event under way', event(-1, 1, lottery(-9, -8)), 'ongoing'],
  ['over, but a sale is open', event(-3, -1, firstCome(-1, 1)), 'ongoingPreSale'],
  ['only an end, past', event(null, -1), 'end'],
  ['only an end, ahead', event(null, 1), 'ongoing'],
  ['no dates', event(null, null), 'noDateSet'],
])('%s', (_, given, expected) => {
  expect(eventStatus(given)).toBe(expected)
})
