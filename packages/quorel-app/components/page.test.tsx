import { Preferences } from '@capacitor/preferences'
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import type { ReactElement } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { messageRef } from '#/i18n/messages'
import { recoverFromChunkLoadError, toChunkLoadError } from '#/shell/navigation/chunkRecovery'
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

beforeEach(async () => {
  await Preferences.clear()
  answers(denied)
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

it('forgets a failure while fetching ahead', async () => {
  const load = vi.fn().mockRejectedValueOnce(lost('Wallet.0a1b2c3d')).mockResolvedValue(found)
  const Page = onDemand(load)
  await Page.prepare()
  expect(window.location.reload).not.toHaveBeenCalled()
  await open(<Page />)
  await screen.findByText('page')
})

it('reloads once for each lost page that is opened, and tries again on the next visit', async () => {
  const Wallet = onDemand(vi.fn().mockRejectedValue(lost('Wallet.0a1b2c3d')))
  const load = vi.fn().mockRejectedValue(lost('Setting.4e5f6a7b'))
  const Setting = onDemand(load)

  await open(<Wallet />)
  await waitFor(() => expect(window.location.reload).toHaveBeenCalledTimes(1))
  cleanup()
  const { container } = await open(<Wallet />)
  await waitFor(() => expect(container.innerHTML).toBe(''))
  expect(window.location.reload).toHaveBeenCalledTimes(1)

  const setting = await open(<Setting />)
  await waitFor(() => expect(window.location.reload).toHaveBeenCalledTimes(2))
  load.mockResolvedValue(found)
  setting.unmount()
  await open(<Setting />)
  await screen.findByText('page')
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

it.each([
  new TypeError('Importing a module script failed.'),
  new Error('Unable to preload CSS for /assets/CropFrame-B1x2.css'),
])('reloads once a build where no script is named: %s', async (lost) => {
  const error = toChunkLoadError(lost)
  for (const build of ['first', 'first', 'second']) await recoverFromChunkLoadError(error, build)
  expect(window.location.reload).toHaveBeenCalledTimes(2)
})
