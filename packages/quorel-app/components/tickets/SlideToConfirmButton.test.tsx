import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { SlideToConfirmButton, type SlideToConfirmButtonProps } from './SlideToConfirmButton'

// A track of 232 px leaves the medium knob a travel of 200.
async function slide(by: number, props: Partial<SlideToConfirmButtonProps>, end = fireEvent.pointerUp) {
  const { container } = render(<SlideToConfirmButton textOn="slide" textOff="done" {...props} />)
  Object.defineProperty(container.firstChild, 'clientWidth', { value: 232 })
  const knob = Object.assign(screen.getByRole('button'), { setPointerCapture() {} })
  fireEvent.pointerDown(knob, { pointerId: 1, clientX: 300 })
  fireEvent.pointerMove(knob, { pointerId: 1, clientX: 300 + by })
  await act(async () => end(knob, { pointerId: 1 }))
  return container.textContent
}

test.each([
  [180, false, 0],
  [181, false, 1],
  [181, true, 0],
  [-181, true, 1],
])('a slide of %i px, reversed: %s, confirms %i times', async (by, reverse, times) => {
  const onClick = vi.fn()
  expect(await slide(by, { reverse, onClick })).toBe(times ? 'done' : 'slide')
  expect(onClick).toHaveBeenCalledTimes(times)
})

test('a touch that the system takes away confirms nothing', async () =>
  expect(await slide(200, {}, fireEvent.pointerCancel)).toBe('slide'))

test.each([
  ['its step fails', { onClick: () => Promise.reject(new Error('no')) }],
  ['its owner knows of no success', { succeed: false }],
])('it does not look done when %s', async (_, props) => expect(await slide(200, props)).toBe('slide'))
