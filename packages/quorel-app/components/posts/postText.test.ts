import { expect, test } from 'vitest'
import { postTextLineCount, postTextMaxHeight } from './postText'

test.each([
  ['text', 'published', 484, 8],
  ['text', 'scheduled', 452, 7],
  ['image', 'published', 324, 3],
  ['image', 'scheduled', 292, 2],
] as const)(
  '%s post, %s: a card of 600 leaves %i pixels and %i lines',
  (resourceType, status, height, lines) => {
    const post = { resourceType, status }
    expect([postTextMaxHeight(600, post), postTextLineCount(post)]).toEqual([height, lines])
  },
)
