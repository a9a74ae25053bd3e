import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { MessageProvider } from '#/i18n/messages'
import { useOptimisticSwitches } from './useOptimisticSwitches'

it('sends the last of several flips before the page is closed, though the first has no answer yet', async () => {
  const { result } = renderHook(() => useOptimisticSwitches([]), { wrapper: MessageProvider })
  let answer = () => {}
  const answered = new Promise<void>((resolve) => {
    answer = resolve
  })
  const save = vi.fn((_flag: boolean) => answered)
  const flip = (flag: boolean) => result.current.flip('mail', flag, () => save(flag))
  const flips = await act(async () => [flip(false), flip(true), flip(false), flip(true)])
  expect(save.mock.calls).toEqual([[false]])
  expect(result.current.shown('mail', false)).toBe(true)

  document.dispatchEvent(new Event('visibilitychange'))
  await vi.waitFor(() => expect(save.mock.calls).toEqual([[false], [true]]))
  await act(async () => {
    answer()
    await Promise.all(flips)
  })
  expect(save).toHaveBeenCalledTimes(2)
})
