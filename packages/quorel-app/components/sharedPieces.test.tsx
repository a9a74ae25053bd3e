import { cleanup, render } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { postTextLineCount, postTextMaxHeight } from './postTextLimits.ts'
import { TabPanels } from './TabPanels.tsx'

afterEach(cleanup)

test('only the chosen panel draws its child', () => {
  const { container } = render(
    <TabPanels value={1}>
      <p>first</p>
      <p>second</p>
      <p>third</p>
    </TabPanels>,
  )
  expect(container.textContent).toBe('second')
})

test.each([
  ['text', 'published', 484, 8],
  ['text', 'scheduled', 452, 7],
  ['image', 'published', 324, 3],
  ['image', 'scheduled', 292, 2],
])(
  '%s post, %s: text of at most %i pixels and %i lines on a card of 600',
  (resourceType, status, height, lines) => {
    const post = { resourceType, status }
    expect([postTextMaxHeight(600, post), postTextLineCount(post)]).toEqual([height, lines])
  },
)
