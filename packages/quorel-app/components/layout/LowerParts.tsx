import { type ReactNode, Suspense, startTransition, useEffect, useState } from 'react'
import { appHistory } from '#/shell/navigation/history'

/**
 * Parts below the edge of the screen: they are drawn right after the rest, so that they don't hold it up.
 * On the way back to a place further down everything is there at once.
 */
export function LowerParts({ children }: { children: ReactNode }) {
  const [isDrawn, setDrawn] = useState(() => appHistory.getScrollPosition() > 0)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    // Only behind the next frame is the first screen really painted.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => startTransition(() => setDrawn(true)))
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [])
  // Their code may come with them, by `onDemand`.
  return <Suspense>{isDrawn && children}</Suspense>
}
