import { expect, test } from 'vitest'
import { page } from './pages.ts'

const entries = (text: string) => [...text].map((id) => ({ id }))
const namesOf = ({ edges }: ReturnType<typeof page<{ id: string }>>) =>
  edges.map(({ node }) => node.id).join('')

test.each([
  ['nothing has changed', 'abcdefghijkl', 'defghi'],
  ['its last entry has been deleted', 'abdefghijkl', 'defghi'],
  ['all of its entries have been deleted', 'defghijkl', 'defghi'],
  ['the last is gone, and new ones stand before it', 'xyabdefghijkl', 'defghi'],
])('the page behind another one skips and repeats nothing when %s', (_, later, next) => {
  const { endCursor } = page(entries('abcdefghijkl'), { limit: 3 }).pageInfo
  expect(namesOf(page(entries(later), { cursor: endCursor, limit: 6 }))).toBe(next)
})

test('a list without ids goes on by number', () => {
  const list = [1, 2, 3, 4].map((number) => ({ id: null, number }))
  const { endCursor } = page(list, { limit: 2 }).pageInfo
  expect(page(list, { cursor: endCursor }).edges.map(({ node }) => node.number)).toEqual([3, 4])
})
