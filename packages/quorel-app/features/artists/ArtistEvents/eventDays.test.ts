import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { MonthlyEventsByArtistFragment } from '#/api/fragments/events.generated'
import { addMonths, dayAtScroll, firstDayToShow, groupByDay } from './eventDays'

const at = (month: number, day: number) => Date.UTC(2031, month - 1, day, 3)

test('each open day of the month holds its events in the order of their starts', () => {
  const events = fixture<MonthlyEventsByArtistFragment[]>([
    { id: 'c', startedAt: at(4, 29), endedAt: null },
    { id: 'b', startedAt: at(3, 30), endedAt: at(4, 4), closeDate: [at(4, 3)] },
    { id: 'a', startedAt: null, endedAt: at(4, 1) },
    { id: 'd', startedAt: at(5, 1), endedAt: at(5, 2) },
  ])
  const days = groupByDay(events, '203104').map(({ date, events }) => `${date} ${events.map(({ id }) => id)}`)
  expect(days).toEqual(['2031/04/01 a,b', '2031/04/02 b', '2031/04/04 b', '2031/04/29 c', '2031/04/30 c'])
})

const dates = ['2031/04/02', '2031/04/10', '2031/04/20']

test.each([
  ['2031/03/31', '2031/04/02'],
  ['2031/04/10', '2031/04/10'],
  ['2031/04/11', '2031/04/20'],
  ['2031/04/21', '2031/04/02'],
])('on %s the list opens at %s', (today, day) => expect(firstDayToShow(dates, today)).toBe(day))

test.each([
  [0, undefined],
  [115, '2031/04/02'],
  [115.6, '2031/04/10'],
  [5000, '2031/04/20'],
])('scrolled by %d px, the top day is %s', (scrollY, day) =>
  expect(dayAtScroll(dates, [0, 100, 300], scrollY)).toBe(day),
)

test('months go on across the turn of the year', () =>
  expect([addMonths('203112', 1), addMonths('203101', -1)]).toEqual(['203201', '203012']))
