import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { goBack } from './goBack'
import { appHistory, getPlace, tell } from './history'
import { freeOldPage, isLate, isLeaving } from './leaving'

const shownPath = () => appHistory.getLocation().pathname

beforeEach(() => appHistory.replace('/home'))
afterEach(() => {
  appHistory.prepareWith(() => undefined)
  tell({ type: 'touched' })
  vi.restoreAllMocks()
})

/** The code of every other page is on its way until the function that it gives is called. */
function holdCode() {
  const arrive: Record<string, () => void> = {}
  appHistory.prepareWith(({ pathname }) =>
    pathname === shownPath() ? undefined : new Promise<void>((resolve) => (arrive[pathname] = resolve)),
  )
  return async (path: string) => {
    arrive[path]!()
    await new Promise((resolve) => setTimeout(resolve))
  }
}

it('keeps addresses from outside inside the application', () => {
  appHistory.push('/wallet')
  appHistory.push('//evil.example')
  expect(window.location.pathname).toBe('/home')
  appHistory.push({ pathname: '/login', search: 'redirectUri=/wallet' }, { from: 'here' })
  expect(appHistory.getLocation()).toMatchObject({
    pathname: '/login',
    search: '?redirectUri=/wallet',
    state: { from: 'here' },
  })
})

it('a step that ends on the page where it began leaves one entry of it', async () => {
  appHistory.push('/wallet')
  appHistory.push('/setting')
  const go = vi.spyOn(window.history, 'go')
  appHistory.end('/login')
  expect([shownPath(), go.mock.calls]).toEqual(['/login', []])
  appHistory.end('/wallet')
  expect(go).toHaveBeenCalledExactlyOnceWith(-1)
  await expect.poll(shownPath).toBe('/wallet')
})

it('shows the page that was asked for last, whichever code arrives first', async () => {
  const arrive = holdCode()
  appHistory.push('/wallet')
  appHistory.push('/setting')
  expect([shownPath(), window.location.pathname, document.body.inert]).toEqual(['/home', '/setting', true])
  await arrive('/wallet')
  expect(shownPath()).toBe('/home')
  await arrive('/setting')
  expect([shownPath(), document.body.inert]).toEqual(['/setting', false])
})

it.each([
  ['stays on its tab', () => {}, '/wallet'],
  ['moves the page', () => dispatchEvent(new Event('pointercancel')), undefined],
  ['has gone on to another tab', () => appHistory.touch('/setting'), undefined],
])('a page whose answer comes while the finger %s is drawn for the tab that it is on', (_, move, drawn) => {
  appHistory.touch('/wallet')
  move()
  appHistory.drawAhead('/wallet')
  const { ahead } = getPlace()
  expect(ahead?.pathname).toBe(drawn)
  appHistory.push('/wallet')
  expect([appHistory.getLocation() === ahead, getPlace().ahead]).toEqual([!!drawn, undefined])
})

it('a tap waits a moment for the answer that its tab has asked for, and no longer', async () => {
  const early = (path: string, answer: Promise<undefined>) => {
    window.earlyQuery = { path, answer, operationName: '', variables: '', token: null }
  }
  let answer = () => {}
  early('/wallet', new Promise((resolve) => (answer = () => resolve(undefined))))
  appHistory.push('/wallet')
  expect([shownPath(), isLeaving(), document.body.inert]).toEqual(['/home', true, false])
  answer()
  await new Promise((resolve) => setTimeout(resolve))
  expect(shownPath()).toBe('/wallet')

  early('/setting', new Promise(() => {}))
  appHistory.push('/setting')
  await expect.poll(shownPath).toBe('/setting')
  expect(isLeaving()).toBe(false)
})

it.each([
  ['presses a button', '<button><b>Buy</b></button>', true],
  ['presses a field', '<label><b>Name</b><input></label>', true],
  ['presses a link that opens a question', '<a href="/wallet"><b>Gift</b></a>', true],
  ['presses the message that says why', '<div role="alert"><button><b>Close</b></button></div>', false],
  ['presses nothing', '<p><b>Price</b></p>', false],
])('whoever %s on an old page whose next one can’t be had stays there: %s', async (_, html, stays) => {
  const arrive = holdCode()
  appHistory.push('/setting')
  await expect.poll(isLate).toBe(true)
  freeOldPage()
  expect([isLeaving(), document.body.inert, window.location.pathname]).toEqual([false, false, '/setting'])
  document.body.innerHTML = html
  document.querySelector('a')?.addEventListener('click', (event) => event.preventDefault())
  document.querySelector('b')!.click()
  await new Promise((resolve) => setTimeout(resolve))
  await arrive('/setting')
  expect([shownPath(), window.location.pathname]).toEqual(
    stays ? ['/home', '/home'] : ['/setting', '/setting'],
  )
})

it('an old page that was moved while the next one couldn’t be had is found where it was moved to', async () => {
  const arrive = holdCode()
  appHistory.push('/setting')
  freeOldPage()
  vi.stubGlobal('scrollY', 300)
  await arrive('/setting')
  vi.unstubAllGlobals()
  appHistory.prepareWith(() => undefined)
  window.history.back()
  await expect.poll(shownPath).toBe('/home')
  expect(appHistory.getScrollPosition()).toBe(300)
})

it('what takes the presses on an old page stays the same under a finger, also when the next one is late', async () => {
  holdCode()
  appHistory.push('/setting')
  const pane = document.documentElement.lastElementChild
  await expect.poll(isLate).toBe(true)
  expect([pane === document.body, document.documentElement.lastElementChild === pane]).toEqual([false, true])
})

it.each([
  ['is there already', () => undefined, true],
  ['comes', async () => true, true],
  ['doesn’t come', async () => false, false],
])('a step that waits for the next page’s code hears when that %s', async (_, code, isThere) => {
  appHistory.prepareWith(code)
  expect(await appHistory.fetchAhead('/wallet?from=here')).toBe(isThere)
})

it('replaces the page when the browser has nothing to go back to', async () => {
  vi.spyOn(window.history, 'go').mockReturnValue(undefined)
  appHistory.push('/wallet')
  goBack(undefined, '/setting')
  await expect.poll(isLate).toBe(true)
  expect(shownPath()).toBe('/wallet')
  await expect.poll(shownPath).toBe('/setting')
})

it('a step back to another document waits for it, however slow the line is', () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  vi.spyOn(window.history, 'go').mockReturnValue(undefined)
  appHistory.push('/wallet')
  appHistory.back('/setting')
  dispatchEvent(new Event('beforeunload'))
  vi.advanceTimersByTime(10_000)
  expect(shownPath()).toBe('/wallet')
  // The user has stopped it.
  dispatchEvent(new Event('pageshow'))
  vi.advanceTimersByTime(3000)
  vi.useRealTimers()
  expect(shownPath()).toBe('/setting')
})
