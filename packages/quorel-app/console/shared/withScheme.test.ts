import { expect, test } from 'vitest'
import { withScheme } from './withScheme'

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
