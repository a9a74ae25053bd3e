import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useIsRatioAwaited } from './useLoadedImage'

afterEach(() => vi.useRealTimers())

test('a picture that never comes holds its page back once, for a moment, and no picture not at all', () => {
  vi.useFakeTimers()
  const { result, rerender, unmount } = renderHook(useIsRatioAwaited, { initialProps: '' })
  expect(result.current).toBe(false)
  rerender('/lost.jpg')
  expect(result.current).toBe(true)
  act(() => vi.advanceTimersByTime(500))
  expect(result.current).toBe(false)
  rerender('/lost.jpg?signed=anew')
  expect(result.current).toBe(false)
  unmount()
})
