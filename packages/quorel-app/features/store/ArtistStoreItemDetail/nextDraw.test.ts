import { afterEach, expect, test, vi } from 'vitest'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { countdownToNextDraw } from './nextDraw'

afterEach(() => void vi.useRealTimers())

onDevicesAbroad(() =>
  test.each([
    ['11:59:30', '00:00:30'],
    ['12:00:30', '00:00:00'],
    ['12:01:00', '23:59:00'],
    ['00:00:00', '12:00:00'],
  ])('at %s in Japan the next draw is %s away', (time, left) => {
    vi.useFakeTimers({ now: Date.parse(`2026-01-31T${time}+09:00`), toFake: ['Date'] })
    expect(countdownToNextDraw()).toBe(left)
  }),
)
