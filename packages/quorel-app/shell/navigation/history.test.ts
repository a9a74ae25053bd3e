import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getAhead, setAhead } from './ahead'
import { goBack } from './goBack'
import { appHistory } from './history'
import { freeOldPage, isLate, isLeaving } from './leaving'

const shownPath = () => appHistory.getLocation().pathname

beforeEach(() => appHistory.replace('/home'))
afterEach(() => {
  setAhead()
  appHistory.prepareWith(() => undefined)
  vi.restoreAllMocks()
})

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
  const back = vi.spyOn(window.history, 'back').mockReturnValue(undefined)
  appHistory.end('/login')
  expect([shownPath(), back.mock.calls.length]).toEqual(['/login', 0])
  appHistory.end('/wallet')
  expect(back).toHaveBeenCalledOnce()
})

it('a second tap on a link, before or after its page is there, leaves one entry of it', async () => {
  let arrive = () => {}
  appHistory.prepareWith(() => new Promise<void>((resolve) => (arrive = resolve)))
  const entries = window.history.length
  appHistory.push('/wallet?tab=1')
  appHistory.push('/wallet?tab=1')
  arrive()
  await expect.poll(shownPath).toBe('/wallet')
  appHistory.push('/wallet?tab=1')
  expect([window.history.length - entries, window.history.state.before]).toEqual([1, '/home'])
  appHistory.push('/wallet')
  expect(window.history.length - entries).toBe(2)
})

it('shows the page that was asked for last, whichever code arrives first, and keeps no entry of the other', async () => {
  const arrive: Record<string, () => void> = {}
  appHistory.prepareWith(({ pathname }) => new Promise<void>((resolve) => (arrive[pathname] = resolve)))
  appHistory.push('/wallet')
  appHistory.push('/setting')
  expect(shownPath()).toBe('/home')
  arrive['/setting']?.()
  await expect.poll(shownPath).toBe('/setting')
  arrive['/wallet']?.()
  await Promise.resolve()
  expect([shownPath(), window.history.state.before]).toEqual(['/setting', '/home'])
})

it.each([
  ['stays on its tab', () => {}, '/wallet'],
  ['moves the page', () => dispatchEvent(new Event('pointercancel')), undefined],
  ['has gone on to another tab', () => appHistory.touch('/setting'), undefined],
])('a page whose answer comes while the finger %s is drawn for the tab that it is on', (_, move, drawn) => {
  appHistory.touch('/wallet')
  move()
  appHistory.drawAhead('/wallet')
  expect(getAhead()?.pathname).toBe(drawn)
})

it('a tap waits a moment for the answer that its tab has asked for, and no longer', async () => {
  const early = (path: string, answer: Promise<undefined>) => {
    window.earlyQuery = { path, answer, operationName: '', variables: '', token: null }
  }
  let answer = () => {}
  early('/wallet', new Promise((resolve) => (answer = () => resolve(undefined))))
  appHistory.push('/wallet')
  expect([shownPath(), isLeaving()]).toEqual(['/home', true])
  answer()
  await new Promise((resolve) => setTimeout(resolve))
  expect(shownPath()).toBe('/wallet')

  early('/setting', new Promise(() => {}))
  appHistory.push('/setting')
  await expect.poll(shownPath).toBe('/setting')
  expect(isLeaving()).toBe(false)
})

it('keeps the old page until the next one can be drawn, and for good once somebody uses it', async () => {
  let arrive = () => {}
  appHistory.prepareWith(({ pathname }) =>
    pathname === shownPath() ? undefined : new Promise<void>((resolve) => (arrive = resolve)),
  )
  appHistory.push('/wallet')
  await expect.poll(isLate).toBe(true)
  expect([shownPath(), document.body.inert]).toEqual(['/home', true])
  freeOldPage()
  expect(document.body.inert).toBe(false)
  arrive()
  await expect.poll(shownPath).toBe('/wallet')

  appHistory.push('/setting')
  freeOldPage()
  const go = window.history.go.bind(window.history)
  const stepBack = new Promise<void>((resolve) => {
    vi.spyOn(window.history, 'go').mockImplementation((by) => void setTimeout(() => resolve(go(by))))
  })
  dispatchEvent(new Event('input'))
  arrive()
  expect([isLeaving(), shownPath(), window.location.pathname]).toEqual([false, '/wallet', '/wallet'])
  // A link that is tapped before the browser has gone back is followed all the same.
  appHistory.push('/login')
  await stepBack
  expect(window.location.pathname).toBe('/login')
  // The entry that it had, not a second one.
  window.history.back()
  expect(window.history.state.before).toBe('/home')
})

it.each([
  ['a button', '<button><b>Buy</b></button>', true],
  ['a field', '<label><b>Name</b><input></label>', true],
  ['a link', '<a href="#"><b>Home</b></a>', false],
  ['the message that says why', '<div role="alert"><button><b>Close</b></button></div>', false],
  ['nothing', '<p><b>Price</b></p>', false],
])('a press on %s of an old page whose next one cannot be had keeps it: %s', async (_, html, keeps) => {
  appHistory.prepareWith(({ pathname }) => (pathname === shownPath() ? undefined : new Promise(() => {})))
  appHistory.push('/wallet')
  freeOldPage()
  document.body.innerHTML = html
  document.querySelector('b')!.click()
  expect(isLeaving()).toBe(!keeps)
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
  vi.spyOn(window.history, 'back').mockReturnValue(undefined)
  appHistory.push('/wallet')
  goBack(undefined, '/setting')
  await expect.poll(isLate).toBe(true)
  expect(shownPath()).toBe('/wallet')
  await expect.poll(shownPath).toBe('/setting')
})
