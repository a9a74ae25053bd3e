import { expect, test } from 'vitest'
import { formatRemainingTime, remainingTime } from './remainingTime'

test.each([
  [-3, '02:00:00'],
  [1.5, '01:59:59'],
  [115 * 60, '00:05:00'],
  [130 * 60, '00:00:00'],
])('%d seconds after the start, %s are left', (seconds, text) =>
  expect(formatRemainingTime(remainingTime(1e6, 1e6 + seconds * 1000))).toBe(text),
)
