import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useOneAtATime } from './useOneAtATime'

test('a second tap before the next drawing does nothing, and a failure frees the button', async () => {
  const { result } = renderHook(useOneAtATime)
  const { run } = result.current
  const work = vi.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue('done')

  await act(() => expect(Promise.all([run(work), run(work)])).rejects.toThrow('refused'))
  expect(work).toHaveBeenCalledTimes(1)
  expect(result.current.busy).toBe(false)
  await act(() => expect(run(work)).resolves.toBe('done'))
})
