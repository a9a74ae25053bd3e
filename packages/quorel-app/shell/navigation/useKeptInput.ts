import { useLayoutEffect, useRef } from 'react'
import { addEntry } from './reloadGuard'
import type { useVisitMemory } from './useVisitState'

/**
 * Keeps what is entered beside the fields of a form, as those are kept. `entered` is undefined while that is nothing.
 */
export function useKeptInput<Value>(
  { remember }: ReturnType<typeof useVisitMemory<Value | undefined>>,
  entered: Value | undefined,
) {
  const latest = useRef(entered)
  useLayoutEffect(() => {
    latest.current = entered
  })
  useLayoutEffect(() => {
    const keep = () => remember(latest.current)
    const remove = addEntry({ isTyped: () => latest.current !== undefined, keep })
    return () => {
      remove()
      keep()
    }
  }, [remember])
}
