import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { earliestNow, isPast, isToCome, learnServiceTime, now } from './clock'

const [minute, hour, day] = [60_000, 3_600_000, 86_400_000]
const truth = Date.UTC(2026, 3, 5, 3)

/** The device asks the service, whose answer takes a moment; the service writes whole seconds. */
function ask(isWrongBy: number, way = 400) {
  vi.setSystemTime(truth + isWrongBy + way)
  learnServiceTime(truth + way / 2 - 200, truth + isWrongBy)
}

beforeEach(() => vi.useFakeTimers({ now: truth, toFake: ['Date'] }))
afterEach(() => {
  learnServiceTime(truth, truth, truth)
  vi.useRealTimers()
})

test.each([
  ['right', 0],
  ['an hour slow', -hour],
  ['a day fast', day],
  ['twenty seconds slow', -20_000],
])('with a clock that is %s, what the service holds open is open', (_, isWrongBy) => {
  ask(isWrongBy)
  expect(isPast(truth - 2 * minute)).toBe(true)
  expect(isToCome(truth + 2 * minute)).toBe(true)
  expect(Math.abs(now() - truth)).toBeLessThan(2000)
})

test('a slow answer moves no clock that may be right', () => {
  ask(0, 30_000)
  expect(now()).toBe(Date.now())
})

test.each([0, 2, 6, 11, -2, -6, -11])(
  'with a clock that is %s s fast, what is sent was sent before the service does it, and hardly earlier',
  (seconds) => {
    const isWrongBy = seconds * 1000
    // Until it was set by hand it was a day off.
    learnServiceTime(truth, truth + day, truth + day)
    vi.setSystemTime(truth + isWrongBy)
    // A token doesn't say when it was asked for, and a slow answer makes nothing less certain.
    learnServiceTime(truth - 400, truth + isWrongBy - 10_000)
    ask(isWrongBy, 30_000)
    const lag = truth + 30_000 - earliestNow()
    expect([lag >= 0, lag < 1000]).toEqual([true, true])
  },
)
