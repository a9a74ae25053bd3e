import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextStep } from './charges'
import { lookFor } from './lookFor'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const away = () => Promise.reject(new TypeError('Failed to fetch'))

test.each<[string, (second: number) => Promise<string | null>, string, number, 'long' | 'short']>([
  ['is there at once', async () => 'order', 'order', 0, 'long'],
  ['is there six seconds later', async (second) => (second < 6 ? null : 'order'), 'order', 6, 'long'],
  [
    'comes with the service',
    (second) => (second < 15 ? away() : Promise.resolve('order')),
    'order',
    15,
    'long',
  ],
  ['never comes', async () => null, 'nothing', 20, 'long'],
  ['cannot be asked for', away, 'nobody knows', 20, 'long'],
  ['gets no answer', () => new Promise(() => {}), 'nobody knows', 20, 'long'],
  ['is not there', async () => null, 'nothing', 0, 'short'],
  [
    'comes with the next try',
    (second) => (second < 1 ? away() : Promise.resolve('order')),
    'order',
    1,
    'short',
  ],
  ['has no line', away, 'nobody knows', 1, 'short'],
])('what %s is looked for until then', async (_, ask, expected, least, search) => {
  const begun = performance.now()
  const seconds = () => (performance.now() - begun) / 1000
  const seen = lookFor(() => ask(seconds()), search).then(({ found, error }) => [
    found ?? (error ? 'nobody knows' : 'nothing'),
    seconds(),
  ])
  await vi.advanceTimersByTimeAsync(120_000)
  const [end, after] = await seen
  expect(end).toBe(expected)
  expect(after).toBeGreaterThanOrEqual(least)
  expect(after).toBeLessThan(least + (search === 'long' ? 20 : 1))
})

const hour = 3_600_000
test.each([
  ['nothing', undefined, 'send'],
  ['a key', { key: 'k', sentAt: 2 * hour }, 'repeat'],
  ['no key', { sentAt: 2 * hour }, 'look'],
  ['a key of yesterday', { key: 'k', sentAt: 0 }, 'send'],
] as const)('with %s open, the next press begins with: %s', (_, open, step) =>
  expect(nextStep(open, 25 * hour)).toBe(step),
)
