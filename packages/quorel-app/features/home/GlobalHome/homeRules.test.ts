import { expect, test } from 'vitest'
import { arrangeArtists } from './arrangeArtists'
import { userTraits } from './userTraits'

const found = [{ id: 'a' }, { id: 'b' }, { id: 'c' }]

test.each([
  ['the order of the search', null, [], 'abc'],
  ['without blocked artists', [], ['b'], 'ac'],
  ['the order of the organization, without those that the search lacks', ['c', 'x', 'b', 'a'], ['b'], 'ca'],
])('artists of the home: %s', (_, topDisplayArtistIds, blockedUsers, expected) => {
  const shown = arrangeArtists(found, { topDisplayArtistIds, blockedUsers })
  expect(shown.map(({ id }) => id).join('')).toBe(expected)
})

test('analytics learns what kind of user it is, and as many campaigns as it can keep', () => {
  expect(userTraits(true, {})).toEqual({ user_type: 'guest' })
  expect(userTraits(false, { patrons: [], campaigns: [] })).toEqual({ user_type: 'free' })
  const campaigns = ['1', '2', '3', '4', '5'].map((digit) => ({ id: digit.repeat(10) }))
  expect(userTraits(false, { patrons: [{}], campaigns })).toEqual({
    user_type: 'paid',
    entry_campaigns: '1111111111,2222222222,3333333333,444',
  })
})
