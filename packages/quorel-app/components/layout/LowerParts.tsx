import { Children, type ReactNode, Suspense, startTransition, useEffect, useState } from 'react'
import { appHistory } from '#/shell/navigation/history'

/**
 * Parts out of sight, such as those below the edge of the screen: they are drawn after the rest, one a frame, so
 * that they hold up neither it nor a tap. Their code may come with them, by `onDemand`. On the way back to a
 * place further down everything is there at once.
 */
export function LowerParts({ children }: { children: ReactNode }) {
  const parts = Children.toArray(children)
  const [count, setCount] = useState(() => (appHistory.getScrollPosition() > 0 ? Infinity : 0))
  // Once all are there, parts that join later push none out.
  const next = count + 1 < parts.length ? count + 1 : Infinity
  useEffect(() => {
    if (count === Infinity) return
    let timer: ReturnType<typeof setTimeout>
    // Only behind the next frame is what has been drawn really painted.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => startTransition(() => setCount(next)))
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [count, next])
  return <Suspense>{parts.slice(0, count)}</Suspense>
}
