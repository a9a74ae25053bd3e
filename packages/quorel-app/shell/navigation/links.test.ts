import { expect, test } from 'vitest'
import { fillTemplate, isHttpUrl, safeEncodeUri, withScheme } from './links'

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

test.each([
  ['example.com', 'https://example.com'],
  ['www.example.co.jp/live?a=1', 'https://www.example.co.jp/live?a=1'],
  ['https://example.com', 'https://example.com'],
  ['/store/a.b', '/store/a.b'],
  ['mailto:a@example.com', 'mailto:a@example.com'],
  ['', ''],
])('the link "%s" that an artist types is stored as "%s"', (typed, stored) =>
  expect(withScheme(typed)).toBe(stored),
)
