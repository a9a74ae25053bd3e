import { expect, test } from 'vitest'
import { fillTemplate, isHttpUrl, safeEncodeUri } from './links'

test.each([
  ['a b/?c=1', 'a%20b/?c=1'],
  ['a%20b', 'a%20b'],
  ['?q=35.6%2C139.7', '?q=35.6%2C139.7'],
  ['100%', '100%25'],
  ['', ''],
])('the address %s is encoded once', (text, encoded) => expect(safeEncodeUri(text)).toBe(encoded))

test('links are filled and told apart', () => {
  expect(fillTemplate('/u/{uid}?again={uid}', { uid: '$&' })).toBe('/u/$&?again={uid}')
  expect(isHttpUrl('HTTPS://example.com')).toBe(true)
  expect(isHttpUrl('https:///example.com')).toBe(false)
})
