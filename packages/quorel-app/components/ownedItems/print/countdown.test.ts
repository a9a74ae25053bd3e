import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { formatCountdown, useSecondsUntil } from './countdown'

afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const day = 86_400

test.each([
  [7 * day, '07', '00:00:00'],
  [7 * day - 1, '06', '23:59:59'],
  [100 * day + 3723, '100', '01:02:03'],
  [59.9, '00', '00:00:59'],
  [-5, '00', '00:00:00'],
])('%d seconds read as %s days and %s', (seconds, day, time) =>
  expect(formatCountdown(seconds)).toEqual({ day, time }),
)

test('the countdown follows the clock, also after a sleep, and stops at zero', () => {
  vi.useFakeTimers({ now: 400 })
  const { result } = renderHook(() => useSecondsUntil(60_400))
  const pass = (milliseconds: number) => {
    act(() => void vi.advanceTimersByTime(milliseconds))
    return result.current
  }
  expect([pass(0), pass(600), pass(1000)]).toEqual([60, 59, 58])
  vi.setSystemTime(50_000)
  expect([pass(1000), pass(20_000)]).toEqual([9, 0])
})
