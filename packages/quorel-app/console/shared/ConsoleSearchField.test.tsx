import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ConsoleSearchField } from './ConsoleSearchField'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function Page() {
  const [term, setTerm] = useState('')
  return (
    <>
      <ConsoleSearchField placeholder="" value={term} onSearch={setTerm} />
      <button type="button" onClick={() => setTerm('')}>
        clear
      </button>
      <output>{term}</output>
    </>
  )
}

test('what is typed as a search begins stays, and only a term from outside replaces it', () => {
  render(<Page />)
  const field = screen.getByRole('searchbox')
  const type = (value: string) => fireEvent.change(field, { target: { value } })
  const shown = () => [(field as HTMLInputElement).value, screen.getByRole('status').textContent]

  type('a')
  // The next letter comes before the page has been drawn with the first one.
  act(() => {
    vi.advanceTimersByTime(300)
    type('ab')
  })
  expect(shown()).toEqual(['ab', 'a'])
  act(() => void vi.advanceTimersByTime(300))
  expect(shown()).toEqual(['ab', 'ab'])
  fireEvent.click(screen.getByText('clear'))
  expect(shown()).toEqual(['', ''])
})
