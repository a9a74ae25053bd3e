import { expect, test } from 'vitest'
import { inTimeZone } from './timeZones'

test("a conversion that names no zone gives Japan's time", () => {
  expect(inTimeZone('2026-01-31T15:30:00Z').format('MM/DD HH:mm')).toBe('02/01 00:30')
})
