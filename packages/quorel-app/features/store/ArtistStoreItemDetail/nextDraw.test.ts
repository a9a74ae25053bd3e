import { expect, test } from 'vitest'
import { countdownToNextDraw } from './nextDraw'

test.each([
  ['11:59:30', '00:00:30'],
  ['12:00:30', '00:00:00'],
  ['12:01:00', '23:59:00'],
  ['00:00:00', '12:00:00'],
])('at %s the next draw is %s away', (time, left) => {
  expect(countdownToNextDraw(new Date(`2026-01-31T${time}`))).toBe(left)
})
