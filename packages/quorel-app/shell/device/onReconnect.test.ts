import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { atNextChance } from './onReconnect'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a line that carries nothing in its first moments is tried again soon, and ever more rarely', () => {
  const tries: number[] = []
  const start = performance.now()
  const tryAgain = () => {
    tries.push(Math.round((performance.now() - start) / 1000))
    atNextChance(30_000, tryAgain)
  }
  atNextChance(30_000, tryAgain)
  dispatchEvent(new Event('online'))
  vi.advanceTimersByTime(100_000)
  dispatchEvent(new Event('online'))
  vi.advanceTimersByTime(5_000)
  expect(tries).toEqual([0, 1, 2, 4, 8, 16, 32, 62, 92, 100, 101, 102, 104])
})
