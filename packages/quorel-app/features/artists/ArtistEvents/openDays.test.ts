import { expect, test } from 'vitest'
import { listOpenDaysOfMonth } from './openDays'

test.each([
  ['always', {}, '202402', 29],
  [
    'but for a closed day',
    { startedAt: '2024-02-10', endedAt: '2024-02-12', closeDate: ['2024-02-11'] },
    '202402',
    2,
  ],
  ['from a day on', { startedAt: '2024-02-10T15:00' }, '202402', 20],
  ['in another month', { endedAt: '2024-01-31' }, '202402', 0],
])('open %s', (_, days, month, count) => expect(listOpenDaysOfMonth(days, month)).toHaveLength(count))
