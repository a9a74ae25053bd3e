import { Capacitor } from '@capacitor/core'
import { Preferences } from '@capacitor/preferences'
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import { Activity, type ReactElement } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { messageRef } from '#/i18n/messages'
import { recoverFromChunkLoadError, reloadWithLine } from '#/shell/navigation/chunkRecovery'
import { appHistory, getPlace } from '#/shell/navigation/history'
import { ChunkLoadError, toChunkLoadError } from '#/shell/navigation/loadUnit'
import { AheadContext } from '#/shell/navigation/useRouteNavigation'
import { onDemand } from './page'

const lost = (name: string) =>
  new TypeError(`Failed to fetch dynamically imported module: https://app.example/assets/${name}.js`)
// A page that waits for its code settles inside `act` alone.
const open = (page: ReactElement) => act(async () => render(page))
const found = { default: () => <p>page</p> }

const answers = (answer: () => Response) => vi.stubGlobal('fetch', async () => answer())
const denied = () => new Response(null, { status: 404 })
const away = () => {
  throw new TypeError('Failed to fetch')
}

const begunBy = (type: string) =>
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ type } as never])

beforeEach(async () => {
  await Preferences.clear()
  answers(denied)
  begunBy('reload')
  vi.spyOn(window.location, 'reload').mockReturnValue(undefined)
})
afterEach(async () => {
  cleanup()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  await Preferences.clear()
})

it('draws a page at once when its code was fetched ahead', async () => {
  const Page = onDemand(async () => found)
  await Page.prepare()
  expect(Page.prepare()).toBeUndefined()
  render(<Page />)
  expect(screen.getByText('page')).toBeDefined()
})

it('fetches a missing part of a page that is drawn ahead of its tap only once the page is shown', async () => {
  const load = vi.fn().mockResolvedValue(found)
  const Part = onDemand(load)
  appHistory.touch('/wallet')
  appHistory.drawAhead('/wallet')
  const { ahead } = getPlace()
  const pageIn = (mode: 'hidden' | 'visible') => (
    <AheadContext value={ahead}>
      <Activity mode={mode}>
        <Part />
      </Activity>
    </AheadContext>
  )
  const { rerender } = await open(pageIn('hidden'))
  expect(load).not.toHaveBeenCalled()
  appHistory.push('/wallet')
  await act(async () => rerender(pageIn('visible')))
  await screen.findByText('page')
})

it('forgets a failure while fetching ahead', async () => {
  const load = vi.fn().mockRejectedValueOnce(lost('Wallet.0a1b2c3d')).mockResolvedValue(found)
  const Page = onDemand(load)
  await Page.prepare()
  expect(window.location.reload).not.toHaveBeenCalled()
  await open(<Page />)
  await screen.findByText('page')
})

it('reloads once for each page that is gone, and goes on asking for what is still missing then', async () => {
  const showError = vi.fn().mockReturnValue(1)
  messageRef.current = { showError, withdraw: vi.fn() } as never
  for (const name of ['Wallet.0a1b2c3d', 'Setting.4e5f6a7b']) {
    vi.mocked(window.location.reload).mockClear()
    showError.mockClear()
    const load = vi.fn().mockRejectedValue(lost(name))
    const Page = onDemand(load)
    void Page.open()
    await waitFor(() => expect(window.location.reload).toHaveBeenCalledOnce())
    expect(showError).not.toHaveBeenCalled()
    const opening = Page.open()
    await waitFor(() => expect(showError).toHaveBeenCalledOnce())
    expect(window.location.reload).toHaveBeenCalledOnce()
    load.mockResolvedValue(found)
    dispatchEvent(new Event('online'))
    await opening
  }
  messageRef.current = undefined
})

it('never reloads for a host that is only busy', async () => {
  for (const status of [503, 429, 403, undefined])
    expect(await recoverFromChunkLoadError(new ChunkLoadError('/assets/Wallet.0a1b2c3d.js', status))).toBe(
      false,
    )
  expect(await recoverFromChunkLoadError(new ChunkLoadError('/assets/Wallet.0a1b2c3d.js', 404))).toBe(true)
})

it.each(['android', 'web'])(
  'on %s, what the browser alone has lost is loaded anew, not over and over',
  async (platform) => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform)
    answers(() => new Response())
    const recover = () => recoverFromChunkLoadError(toChunkLoadError(lost('Ranking.0a1b2c3d')))
    begunBy('navigate')
    expect(await recover()).toBe(true)
    begunBy('reload')
    expect([await recover(), await recover(), await recover()]).toEqual([true, true, false])
    // Whoever opens the application again may have another line.
    begunBy('navigate')
    expect(await recover()).toBe(true)
    begunBy('reload')
    expect(await recover()).toBe(true)
  },
)

it('a page that a release has taken is loaded anew though its code, or another window, has been before', async () => {
  const error = toChunkLoadError(lost('Wallet.0a1b2c3d'))
  const recover = () => recoverFromChunkLoadError(error)
  answers(() => new Response())
  await recover()
  answers(denied)
  expect([await recover(), await recover()]).toEqual([true, false])
  begunBy('navigate')
  expect(await recover()).toBe(true)
})

it.each([
  ['without a line', () => answers(away), () => answers(denied)],
  ['while the document is being left', () => dispatchEvent(new Event('beforeunload')), () => {}],
])('never reloads %s: the page comes as soon as its code does', async (_, begin, end) => {
  begin()
  const load = vi.fn().mockRejectedValue(lost('Wallet.0a1b2c3d'))
  const Page = onDemand(load)
  await open(<Page />)
  await waitFor(() => expect(load).toHaveBeenCalled())
  await recoverFromChunkLoadError(toChunkLoadError(lost('Other.0a1b2c3d')))
  end()
  load.mockResolvedValue(found)
  await act(async () => dispatchEvent(new Event('online')))
  await screen.findByText('page')
  expect(window.location.reload).not.toHaveBeenCalled()
  dispatchEvent(new Event('pageshow'))
})

it('asks at once and tells again with every press, while nothing comes', async () => {
  answers(away)
  const showError = vi.fn().mockReturnValue(1)
  messageRef.current = { showError, withdraw: vi.fn() } as never
  const load = vi.fn().mockRejectedValue(lost('Events.0a1b2c3d'))
  const Page = onDemand(load)
  for (const presses of [1, 2]) {
    void Page.open()
    await vi.waitFor(() =>
      expect([load.mock.calls.length, showError.mock.calls.length]).toEqual([presses, presses]),
    )
  }
  load.mockResolvedValue(found)
  await Page.open()
  expect(Page.open()).toBeUndefined()
  messageRef.current = undefined
})

it('tells of a long wait for the line, but not of one for a phone that was busy', async () => {
  answers(away)
  vi.useFakeTimers()
  const showError = vi.fn().mockReturnValue(1)
  messageRef.current = { showError, withdraw: vi.fn() } as never
  const Page = onDemand(() => new Promise<typeof found>(() => {}))
  void Page.open()
  // However late it is when the page can run again.
  vi.advanceTimersToNextTimer()
  expect(showError).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(20_000)
  expect(showError).toHaveBeenCalledOnce()
  Page.giveUp()
  vi.useRealTimers()
  messageRef.current = undefined
})

it('takes its message along when the user waits for it no more', async () => {
  answers(away)
  const messages = { showError: vi.fn().mockReturnValue(1), withdraw: vi.fn() }
  messageRef.current = messages as never
  const load = vi.fn().mockRejectedValue(lost('Live.0a1b2c3d'))
  const Page = onDemand(load)
  const opening = Page.open()
  await vi.waitFor(() => expect(messages.showError).toHaveBeenCalledOnce())
  Page.giveUp()
  expect(messages.withdraw).toHaveBeenCalledWith([1])
  load.mockResolvedValue(found)
  dispatchEvent(new Event('online'))
  await opening
  messageRef.current = undefined
})

it('reloads nothing once the user has given up a page that is gone', async () => {
  let fail = () => {}
  const failing = new Promise((_, reject) => {
    fail = () => reject(lost('Notice.0a1b2c3d'))
  })
  const load = vi.fn().mockReturnValueOnce(failing).mockResolvedValue(found)
  const Page = onDemand(load)
  const opening = Page.open()
  Page.giveUp()
  fail()
  await vi.waitFor(() => {
    dispatchEvent(new Event('online'))
    expect(load).toHaveBeenCalledTimes(2)
  })
  await opening
  expect(window.location.reload).not.toHaveBeenCalled()
})

it('loads anew over a slow line, which it tells of', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', () => new Promise((resolve) => setTimeout(resolve, 7000, new Response())))
  const onWait = vi.fn()
  void reloadWithLine(onWait)
  await vi.advanceTimersByTimeAsync(7000)
  vi.useRealTimers()
  expect(onWait).toHaveBeenCalledOnce()
  expect(window.location.reload).toHaveBeenCalledOnce()
})

it.each(['Importing a module script failed.', "'text/html' is not a valid JavaScript MIME type."])(
  'reloads once a build where no script is named, however long the page has run: %s',
  async (message) => {
    vi.spyOn(performance, 'now').mockReturnValue(60_000)
    answers(() => new Response())
    const error = toChunkLoadError(new TypeError(message))
    for (const build of ['first', 'first', 'second']) await recoverFromChunkLoadError(error, build)
    expect(window.location.reload).toHaveBeenCalledTimes(2)
  },
)
