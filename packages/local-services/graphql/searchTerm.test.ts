import { expect, test } from 'vitest'
import { isFoundBy } from './searchTerm.ts'

test.each([
  ['Ｔシャツ 限定', true],
  ['tしゃつ', true],
  ['090 1234', true],
  ['　', true],
  ['限定 帽子', false],
])('"%s" finds: %s', (term, isFound) => {
  expect(isFoundBy(term, ['限定 Tシャツ', '090-1234-5678', null])).toBe(isFound)
})
