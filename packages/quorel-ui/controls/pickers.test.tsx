import { cleanup, createEvent, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import dayjs from 'dayjs'
import 'dayjs/locale/ja'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DatePickerInput } from './DatePickerInput.tsx'
import { DateTimePickerInput } from './DateTimePickerInput.tsx'
import { notADate } from './dates.ts'

// The pickers let one type only where there is a mouse.
beforeEach(() => {
  vi.stubGlobal('matchMedia', (media: string) => ({
    media,
    matches: media.includes('pointer: fine'),
    addEventListener: () => {},
    removeEventListener: () => {},
  }))
})
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

function Form({ onDraw }: { onDraw: (date: string | null) => void }) {
  const [date, setDate] = useState<string | null>('2027/04/10')
  onDraw(date)
  return <DatePickerInput value={date} onChange={setDate} />
}

const input = () => screen.getByRole<HTMLInputElement>('textbox')

test('a date passed later replaces what is shown, also the user’s own', async () => {
  const onChange = vi.fn()
  const { rerender } = render(<DateTimePickerInput onChange={onChange} />)
  const show = (value: Parameters<typeof DateTimePickerInput>[0]['value']) => {
    rerender(<DateTimePickerInput value={value} onChange={onChange} />)
    return input().value
  }

  await userEvent.type(input(), '202704101830')
  await userEvent.tab()
  expect(input().value).toBe('2027/04/10 18:30')
  expect(onChange).toHaveBeenLastCalledWith('2027/04/10 18:30')

  expect(show(undefined)).toBe('2027/04/10 18:30')
  expect(show('2027/05/01 09:00')).toBe('2027/05/01 09:00')
  expect(show(dayjs('2027-06-02T10:15').valueOf())).toBe('2027/06/02 10:15')
  expect(show(null)).toBe('')
})

test('the same moment in another form leaves a date alone that the user has chosen since', async () => {
  const stored = dayjs('2027-04-10T00:00')
  const { rerender } = render(<DatePickerInput value="2027/04/10" />)
  await userEvent.clear(input())
  await userEvent.type(input(), '20270501')
  rerender(<DatePickerInput value={stored.toDate()} />)
  await userEvent.tab()
  expect(input().value).toBe('2027/05/01')
})

test('an incomplete date is never taken for an empty field or for another date', async () => {
  const seen: (string | null)[] = []
  render(<Form onDraw={(date) => seen.push(date)} />)

  await userEvent.type(input(), '{Backspace}')
  expect(input().value).toBe('2027/04/1')
  expect(seen.at(-1)).toBe(notADate)

  await userEvent.type(input(), '2')
  expect(seen.at(-1)).toBe('2027/04/12')

  await userEvent.clear(input())
  expect(seen.at(-1)).toBeNull()
})

test.each([
  ['2027/4/5 8:05', '2027/04/05 08:05'],
  ['2027-12-5 18:30', '2027/12/05 18:30'],
  ['202704050805', '2027/04/05 08:05'],
  ['2027/4/5 8:5', '2027/04/05 08:05'],
  ['2027/2/30 10:00', notADate, '2027/02/30 10:00'],
  ['2027/04/05', notADate, '2027/04/05'],
  ['2027/04/05 25:00', notADate, '2027/04/05 25:00'],
  ['2127/04/05 10:00', notADate, '2127/04/05 10:00'],
  ['1027/04/05 10:00', notADate, '1027/04/05 10:00'],
])('a date typed as %s gives %s', async (typed, date, shown = date) => {
  const onChange = vi.fn()
  const { rerender } = render(<DateTimePickerInput onChange={onChange} />)
  await userEvent.type(input(), typed)
  await userEvent.tab()
  expect(input().value).toBe(shown)
  expect(onChange).toHaveBeenLastCalledWith(date)

  // The form hands the value back, and empties the field later.
  rerender(<DateTimePickerInput value={date} onChange={onChange} />)
  expect(input().value).toBe(shown)
  rerender(<DateTimePickerInput value={null} onChange={onChange} />)
  expect(input().value).toBe('')
})

test('digits that an input method composes are taken once they are done', () => {
  const onChange = vi.fn()
  render(<DatePickerInput onChange={onChange} />)
  const compose = (value: string) => {
    const event = createEvent.input(input(), { target: { value } })
    fireEvent(input(), Object.assign(event, { isComposing: true }))
  }

  fireEvent.compositionStart(input())
  compose('２０２７')
  expect(input().value).toBe('２０２７')
  compose('２０２７０４０５')
  fireEvent.compositionEnd(input())
  expect(input().value).toBe('2027/04/05')
  expect(onChange).toHaveBeenLastCalledWith('2027/04/05')
})

test('a phone’s picker speaks Japanese throughout', async () => {
  dayjs.locale('ja')
  vi.stubGlobal('matchMedia', () => ({
    matches: false,
    addEventListener: () => {},
    removeEventListener: () => {},
  }))
  try {
    render(<DateTimePickerInput value="2027/04/10 18:30" />)
    await userEvent.click(input())
    expect(screen.getByText('2027年4月')).toBeTruthy()
    expect(screen.getByText('4月10日')).toBeTruthy()
    expect(screen.getByRole('button', { name: '次へ' })).toBeTruthy()
  } finally {
    dayjs.locale('en')
  }
})
