import { expect, test } from 'vitest'
import { selectArtistTab, selectGlobalTab } from './BottomTabs'

test.each([
  ['/campaign-events', ['home', 'events', 'campaign-events'], undefined, 'campaign-events'],
  ['/events', ['campaign-events', 'events'], undefined, 'events'],
  ['/users/u1/myProfile', ['home', 'myProfile'], undefined, 'myProfile'],
  ['/setting', ['home', 'myProfile'], 'home', 'home'],
  ['/setting', ['home', 'myProfile'], undefined, undefined],
])('%s lights its tab among %j', (pathname, keys, tab, selected) => {
  expect(selectGlobalTab(keys, pathname, tab)).toBe(selected)
})

test('an artist tab is the segment after the artist, in an artist’s own application the first one', () => {
  expect(selectArtistTab('/artists/a1/threads', false)).toBe('threads')
  expect(selectArtistTab('/threads', true)).toBe('threads')
})
