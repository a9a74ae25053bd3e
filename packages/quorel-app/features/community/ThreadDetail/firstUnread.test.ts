import { expect, test } from 'vitest'
import { firstUnread } from './firstUnread'

const comments = [50, 40, 30, 20].map((createdAt) => ({ createdAt }))

test.each([
  ['three are unread', 25, 2],
  ['one was written as the thread was read', 50, 0],
  ['all are read', 51, undefined],
  ['the thread was never opened', null, 3],
  ['nobody is signed in', undefined, undefined],
])('NEW stands above the oldest unread comment: %s', (_, lastReadAt, expected) => {
  expect(firstUnread(comments, lastReadAt)).toBe(expected)
})
