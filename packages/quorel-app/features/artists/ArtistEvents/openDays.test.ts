import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { MonthlyEventsByArtistFragment } from '#/api/fragments/events.generated'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { listOpenDaysOfMonth } from './openDays'

const february = (day: number, hour = 0) => Date.UTC(2024, 1, day, hour - 9)

onDevicesAbroad(() =>
  test.each([
    ['always', {}, '202402', 29],
    [
      'but for a closed day',
      { startedAt: february(10, 23), endedAt: february(12), closeDate: [february(11)] },
      '202402',
      2,
    ],
    ['from a day on', { startedAt: february(10, 15) }, '202402', 20],
    ['in another month', { endedAt: february(0, 23) }, '202402', 0],
  ])('open %s', (_, days, month, count) =>
    expect(listOpenDaysOfMonth(fixture<MonthlyEventsByArtistFragment>(days), month)).toHaveLength(count),
  ),
)
