import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isPast, isToCome, learnServiceTime, now } from './clock'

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
