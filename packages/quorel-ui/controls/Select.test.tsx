import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { Select } from './Select.tsx'

const listItems = [
  { value: 0, label: 'Free' },
  { value: 1, label: 'Monthly' },
  { value: 2, label: 'Yearly' },
]
const box = () => screen.getByRole('combobox')
const choose = async (name: string) => {
  await userEvent.click(box())
  await userEvent.click(screen.getByRole('option', { name }))
}

test('the first item, shown before a choice, can be chosen', async () => {
  const onChange = vi.fn()
  const plans = listItems.slice(1)
  const { rerender } = render(<Select listItems={plans} onChange={onChange} />)
  expect(box().textContent).toBe('Monthly')
  expect(onChange).not.toHaveBeenCalled()

  await choose('Monthly')
  expect(onChange.mock.calls).toEqual([[1]])

  rerender(<Select listItems={plans} value={1} onChange={onChange} />)
  await choose('Yearly')
  expect(onChange.mock.calls).toEqual([[1], [2]])
})

test.each([
  ['no value', { placeholder: 'Plan' }, 'Plan'],
  ['an empty value', { value: 0, placeholder: 'Plan' }, 'Plan'],
  ['a value', { value: 2, placeholder: 'Plan' }, 'Yearly'],
  ['an empty list', { listItems: [] }, ''],
])('%s shows the right text', (_title, props, text) => {
  render(<Select listItems={listItems} {...props} />)
  expect(box().textContent).toBe(text)
})
