import createCache from '@emotion/cache'
import { afterEach, expect, test } from 'vitest'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'
import { keepFirstStyles } from './storedStyles'

afterEach(() => {
  localStorage.clear()
  document.head.replaceChildren()
})

/** A run whose first screen has these styles. Gives those that it began with. */
async function run(...names: string[]) {
  const cache = createCache({ key: 'css' })
  keepFirstStyles(cache)
  const begunWith = { names: Object.keys(cache.inserted), text: cache.sheet.tags[0]?.textContent }
  for (const name of names.filter((name) => !cache.inserted[name]))
    cache.insert(`.css-${name}`, { name, styles: 'color:red;' }, cache.sheet, true)
  await firstFrameEnded
  return begunWith
}

test('a run begins with the styles of the first screens before it', async () => {
  await run('a')
  expect(await run('a', 'b')).toEqual({ names: ['a'], text: '.css-a{color:red;}' })
  expect(await run()).toEqual({ names: ['a', 'b'], text: '.css-a{color:red;}.css-b{color:red;}' })
})

test.each([
  ['another release', (stored: string) => stored.replace(/"buildId":"\w*"/, '"buildId":"other"')],
  ['nobody', () => '{'],
])('a run takes over no styles of %s', async (_, change) => {
  await run('a')
  const [key] = Object.keys(localStorage) as [string]
  localStorage.setItem(key, change(localStorage.getItem(key)!))
  expect((await run('a')).names).toEqual([])
})

test('styles of screens that nobody opens any more go once there are too many', async () => {
  await run('a'.repeat(60_000))
  await run('b'.repeat(60_000))
  expect((await run()).names).toEqual(['b'.repeat(60_000)])
})
