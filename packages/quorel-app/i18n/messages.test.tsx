import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MessageProvider, messageRef } from './messages'

beforeEach(() => {
  vi.useFakeTimers()
  render(<MessageProvider>page</MessageProvider>)
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const shown = () => screen.queryAllByRole('alert').map((bar) => bar.textContent)
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))
const queue = (...texts: string[]) =>
  act(() => {
    for (const text of texts) messageRef.current?.showMessage(text)
  })

test('messages show one after the other, each a second after the one before has closed', () => {
  queue('first', 'second', 'third')
  expect(shown()).toEqual(['first'])
  pass(6000)
  pass(999)
  expect(shown()).not.toContain('second')
  pass(1)
  expect(shown()).toEqual(['second'])
  pass(6000)
  pass(1000)
  expect(shown()).toEqual(['third'])
  pass(6000)
  pass(1000)
  expect(shown()).toEqual([])
})

test('closing again and again loses no message and hurries none', () => {
  queue('first', 'second', 'third')
  const close = () => act(() => messageRef.current?.handleClose())
  close()
  pass(500)
  close()
  fireEvent.click(document.body)
  queue('fourth')
  pass(500)
  expect(shown()).toEqual(['second'])
  pass(900)
  expect(shown()).toEqual(['second'])
  for (const next of ['third', 'fourth']) {
    close()
    close()
    pass(1000)
    expect(shown()).toEqual([next])
  }
})

test('a tap takes a message away, but not one that waits for its own button', () => {
  queue('first')
  act(() => messageRef.current?.showMessage('second', 'info', undefined, undefined, false))
  fireEvent.click(screen.getByText('first'))
  pass(1000)
  expect(shown()).toEqual(['second'])
  fireEvent.click(screen.getByText('second'))
  pass(1000)
  expect(shown()).toEqual(['second'])
})
