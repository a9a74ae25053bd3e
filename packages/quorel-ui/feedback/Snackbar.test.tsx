import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Snackbar } from './Snackbar.tsx'

beforeEach(() => {
  vi.useFakeTimers()
  document.documentElement.lang = 'en'
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const show = (props: Partial<React.ComponentProps<typeof Snackbar>>) => {
  const onClose = vi.fn()
  render(<Snackbar open message="Payment failed" severity="error" onClose={onClose} {...props} />)
  return onClose
}

const wait = (time: number) => act(() => vi.advanceTimersByTime(time))

test('closes itself after six seconds, not at a tap elsewhere', () => {
  const onClose = show({})
  wait(100)
  fireEvent.click(document.body)
  wait(5800)
  expect(onClose).not.toHaveBeenCalled()
  wait(200)
  expect(onClose).toHaveBeenCalledOnce()
})

test.each(['default', 'error'] as const)('%s without hiding stays until its close control', (severity) => {
  const onClose = show({ severity, autoHide: false, action: <a href="/cards">Cards</a> })
  wait(60_000)
  expect(onClose).not.toHaveBeenCalled()
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(onClose).toHaveBeenCalledOnce()
})
