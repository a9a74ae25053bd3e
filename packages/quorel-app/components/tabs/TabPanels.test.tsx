import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { TabPanels } from './TabPanels'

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
