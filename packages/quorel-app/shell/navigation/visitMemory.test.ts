import { beforeEach, expect, test, vi } from 'vitest'
import { recall, remember } from './keptVisits'
import { addEntry, isSomethingTyped, keepOverReload } from './reloadGuard'
import { forgetVisits } from './visitMemory'

const hana = { uid: 'hana', isAnonymous: false }
const ren = { uid: 'ren', isAnonymous: false }
const guest = { uid: 'guest', isAnonymous: true }

beforeEach(() => {
  forgetVisits()
  sessionStorage.clear()
})

test.each([
  ['a user', hana, { hana: true, ren: false, guest: false, visitor: false }],
  ['a guest', guest, { hana: true, ren: true, guest: true, visitor: false }],
  ['a visitor', null, { hana: true, ren: true, guest: true, visitor: true }],
])('what %s has typed is found by whom it may be', (_, owner, finds) => {
  remember('page', owner, 'typed')
  const readers = { hana, ren, guest, visitor: null }
  for (const [name, reader] of Object.entries(readers))
    expect(!!recall('page', reader), name).toBe(finds[name as keyof typeof finds])
})

test('whoever is signed out while they type finds it after their login, also when a visitor has used the page', () => {
  remember('page', hana, 'typed')
  remember('page', null, '')
  expect(recall('page', hana)?.value).toBe('typed')
  forgetVisits(hana)
  expect(recall('page', hana)?.value).toBe('typed')
  forgetVisits(ren)
  expect(recall('page', hana)?.value).toBe('')
})

test('a reload hands over what is on screen and what was left, with its dates, once', async () => {
  const day = new Date('2026-03-01')
  remember('left', hana, { day, text: 'left' })
  const remove = addEntry({ isTyped: () => true, keep: () => remember('shown', ren, 'shown') })
  expect(isSomethingTyped()).toBe(true)
  keepOverReload()
  remove()
  expect(isSomethingTyped()).toBe(false)

  vi.resetModules()
  await import('./reloadGuard')
  const next = await import('./keptVisits')
  expect(next.recall('left', hana)?.value).toEqual({ day, text: 'left' })
  expect(next.recall('shown', hana)).toBeUndefined()
  expect(next.recall('shown', ren)?.value).toBe('shown')
  expect(sessionStorage.length).toBe(0)
})

test.each([
  ['dropped while nobody looks at it', false, 'typed'],
  ['reloaded by its user', true, undefined],
])('what was typed in a tab that is %s', async (_, isReloaded, found) => {
  vi.resetModules()
  const memory = await import('./keptVisits')
  const guard = await import('./reloadGuard')
  guard.addEntry({ isTyped: () => true, keep: () => memory.remember('shown', hana, 'typed') })
  if (isReloaded) dispatchEvent(new Event('pagehide'))
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  hidden.mockRestore()

  vi.resetModules()
  await import('./reloadGuard')
  expect((await import('./keptVisits')).recall('shown', hana)?.value).toBe(found)
})
