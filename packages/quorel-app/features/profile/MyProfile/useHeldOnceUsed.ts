import { useEffect, useRef, useState } from 'react'

const uses = ['pointerdown', 'pointermove', 'wheel', 'scroll', 'keydown']

/**
 * For `KeepInPlace`: `held` is the element of `ref` once the user has done something. Before that, a page that opens
 * stays at its top.
 */
export function useHeldOnceUsed() {
  const ref = useRef<HTMLElement>(null)
  const isUsed = useRef(false)
  useEffect(() => {
    const listeners = new AbortController()
    const note = () => {
      isUsed.current = true
      listeners.abort()
    }
    for (const use of uses)
      addEventListener(use, note, { capture: true, passive: true, signal: listeners.signal })
    return () => listeners.abort()
  }, [])
  const [held] = useState(() => ({
    get current() {
      return isUsed.current ? ref.current : null
    },
  }))
  return { ref, held }
}
