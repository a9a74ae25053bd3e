import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LongPressButton } from './LongPressButton.tsx'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** A screen that draws a frame every so many milliseconds. */
const drawEvery = (milliseconds: number) => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, milliseconds))
  vi.stubGlobal('cancelAnimationFrame', clearTimeout)
}
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))
const button = () => screen.getByRole('button')

const longHold = 60_000

test.each([4, 8, 16, 33, 250])('sends once however long it is held, at %i ms a frame', async (frame) => {
  drawEvery(frame)
  const send = vi.fn(async () => {})
  render(<LongPressButton onSubmit={send}>Order</LongPressButton>)

  fireEvent.mouseDown(button())
  await pass(longHold)
  expect(send).toHaveBeenCalledOnce()

  fireEvent.mouseUp(button())
  fireEvent.mouseDown(button())
  await pass(longHold)
  expect(send).toHaveBeenCalledTimes(2)
})

test.each([
  ['a tap', fireEvent.touchStart, fireEvent.touchEnd, 100],
  ['a release before the end', fireEvent.mouseDown, fireEvent.mouseUp, 1500],
  ['leaving the button', fireEvent.mouseDown, fireEvent.mouseLeave, 1500],
  ['a gesture of the phone', fireEvent.touchStart, fireEvent.touchCancel, 1500],
  ['another window', fireEvent.mouseDown, fireEvent.blur, 1500],
])('%s sends nothing, and the next hold starts anew', async (_title, start, end, held) => {
  drawEvery(16)
  const send = vi.fn(async () => {})
  render(<LongPressButton onSubmit={send}>Order</LongPressButton>)

  for (let attempt = 0; attempt < 3; attempt++) {
    start(button(), { touches: [{ clientX: 10, clientY: 10 }] })
    await pass(held)
    end(button())
    await pass(200)
  }
  await pass(longHold)
  expect(send).not.toHaveBeenCalled()
})

test('a running submission is neither repeated nor stopped by a release', async () => {
  drawEvery(16)
  let settle = () => {}
  const send = vi.fn(() => new Promise<void>((resolve) => (settle = resolve)))
  render(<LongPressButton onSubmit={send}>Order</LongPressButton>)

  fireEvent.touchStart(button())
  await pass(2500)
  fireEvent.touchEnd(button())
  fireEvent.touchStart(button())
  await pass(longHold)
  expect(send).toHaveBeenCalledOnce()
  expect(button()).toHaveProperty('disabled', true)

  settle()
  await pass(0)
  expect(button()).toHaveProperty('disabled', false)
})

test('sends what is on screen when the outline closes, and nothing once it is disabled', async () => {
  drawEvery(16)
  const send = vi.fn(async (_price: number) => {})
  const order = (price: number, disabled = false) => (
    <LongPressButton disabled={disabled} onSubmit={() => send(price)}>
      Order
    </LongPressButton>
  )
  const { rerender } = render(order(100))

  fireEvent.mouseDown(button())
  await pass(1000)
  rerender(order(200))
  await pass(longHold)
  expect(send.mock.calls).toEqual([[200]])

  fireEvent.mouseUp(button())
  fireEvent.mouseDown(button())
  await pass(1000)
  rerender(order(200, true))
  await pass(longHold)
  expect(send).toHaveBeenCalledOnce()
})

test('can be held with the keyboard', async () => {
  drawEvery(16)
  const send = vi.fn(async () => {})
  render(<LongPressButton onSubmit={send}>Order</LongPressButton>)

  fireEvent.keyDown(button(), { key: ' ' })
  await pass(1000)
  fireEvent.keyDown(button(), { key: ' ', repeat: true })
  await pass(1000)
  expect(send).toHaveBeenCalledOnce()
})
