import { act, cleanup, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { type BottomSheetHandle, BottomSheetModal } from './BottomSheetModal'

afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('a held sheet outlasts its handle and its owner, and then tells once that it has gone', () => {
  vi.useFakeTimers()
  const [ref, onClose] = [createRef<BottomSheetHandle>(), vi.fn()]
  const draw = (open: boolean, canDismiss: boolean) => (
    <BottomSheetModal {...{ ref, open, canDismiss, onClose }}>Paying</BottomSheetModal>
  )
  const state = () => {
    act(() => void vi.advanceTimersByTime(1000))
    return [!!screen.queryByText('Paying'), onClose.mock.calls.length]
  }

  const { rerender } = render(draw(true, false))
  ref.current!.dismiss()
  rerender(draw(false, false))
  expect(state()).toEqual([true, 0])
  rerender(draw(false, true))
  expect(state()).toEqual([false, 1])
})

test('the focus enters a sheet, which is called by its heading also when that changes', async () => {
  const draw = (title: string) => (
    <BottomSheetModal open onClose={() => {}}>
      <h2>{title}</h2>
    </BottomSheetModal>
  )
  const { rerender } = render(draw('Order'))
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Order' }))
  rerender(draw('Address'))
  await screen.findByRole('dialog', { name: 'Address' })
})
