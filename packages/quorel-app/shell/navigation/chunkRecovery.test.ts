import { afterEach, expect, test, vi } from 'vitest'
import { fetchUnit } from './chunkRecovery'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const answers = async () => new Response()
const fails = () => Promise.reject(new TypeError('Failed to fetch'))

test.each([
  ['is on its way on a slow line is awaited in silence', answers, 12_000, 0],
  ['hangs though its host answers is told of in the end', answers, 31_000, 1],
  ['hangs on a dead line is told of', fails, 12_000, 1],
])('code that %s', async (_, fetch, waited, told) => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', fetch)
  const onWait = vi.fn()
  let arrive = () => {}
  const code = fetchUnit(() => new Promise<void>((resolve) => (arrive = resolve)), onWait)
  await vi.advanceTimersByTimeAsync(waited)
  expect(onWait).toHaveBeenCalledTimes(told)
  arrive()
  await code
  await vi.advanceTimersByTimeAsync(60_000)
  expect(onWait).toHaveBeenCalledTimes(told)
})
