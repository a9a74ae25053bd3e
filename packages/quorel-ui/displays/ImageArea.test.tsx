import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { ItemImageArea } from './ItemImageArea.tsx'

test('is a link with an address, a button with a tap, and neither inside a card', () => {
  const { rerender } = render(<ItemImageArea src="card.png" href="/items/1" />)
  expect(screen.getByRole('link').getAttribute('href')).toBe('/items/1')
  rerender(<ItemImageArea src="card.png" onClick={() => {}} />)
  screen.getByRole('button')
  rerender(<ItemImageArea src="card.png" noItem />)
  expect(screen.queryByRole('button')).toBeNull()
  screen.getByAltText('item_image')
})
