import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { watchFirstLoad } from './watchFirstLoad'

const texts = { 'ja-JP': '通信エラー', 'en-US': 'No connection' }

beforeEach(() => {
  vi.useFakeTimers()
  // They would outlast the test.
  vi.stubGlobal('addEventListener', () => {})
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((pause) => {
    const controller = new AbortController()
    setTimeout(() => controller.abort(), pause)
    return controller.signal
  })
  document.body.innerHTML = '<div id="first-frame" aria-hidden="true"></div><div id="root"></div>'
})
afterEach(() => {
  document.body.innerHTML = ''
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('a host that is busy is asked again, not for its error page', async () => {
  let status = 503
  vi.stubGlobal('fetch', async () => new Response(null, { status }))
  const reload = vi.spyOn(location, 'reload').mockReturnValue(undefined)
  const listeners: Record<string, (event: object) => void> = {}
  vi.stubGlobal('addEventListener', (type: string, listener: (event: object) => void) => {
    listeners[type] = listener
  })
  watchFirstLoad({ languageKey: 'none', texts })
  listeners.error!({ target: document.createElement('script') })
  await vi.advanceTimersByTimeAsync(20_000)
  expect(reload).not.toHaveBeenCalled()
  status = 200
  await vi.advanceTimersByTimeAsync(4000)
  expect(reload).toHaveBeenCalledOnce()
})

const silent = (signal: AbortSignal) =>
  new Promise((_, reject) => signal.addEventListener('abort', () => reject(new Error('Aborted'))))

test.each<[string, (signal: AbortSignal) => Promise<unknown>, number]>([
  ['is only slow', async () => new Response(), 30],
  ['is cut', async () => Promise.reject(new TypeError('Failed to fetch')), 8],
  ['never answers', silent, 12],
])('a first load whose line %s says so after a while', async (_, answer, seconds) => {
  vi.stubGlobal('fetch', (_address: string, { signal }: { signal: AbortSignal }) => answer(signal))
  watchFirstLoad({ languageKey: 'none', texts })
  const frame = document.getElementById('first-frame')!
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1)
  expect(frame.textContent).toBe('')
  await vi.advanceTimersByTimeAsync(1)
  expect(frame.textContent).toBe('通信エラー')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(frame.textContent).toBe('通信エラー')
})
