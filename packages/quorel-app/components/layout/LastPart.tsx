import Box from '@mui/material/Box'
import { Children, type ReactNode, startTransition, useEffect, useRef, useState } from 'react'
import { appHistory } from '#/shell/navigation/history'

/**
 * The end of a long page, drawn piece by piece as the user comes within a screen of it: most visits don't get that
 * far, and what was drawn holds up the next page while it is taken away. On the way back to a place further down it
 * is there at once.
 */
export function LastPart({ children }: { children: ReactNode }) {
  const pieces = Children.toArray(children)
  const [count, setCount] = useState(() => (appHistory.getScrollPosition() > 0 ? Infinity : 0))
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!place.current) return
    const drawNext = () => startTransition(() => setCount(count + 1))
    const observer = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && drawNext(), {
      rootMargin: '100%',
    })
    observer.observe(place.current)
    return () => observer.disconnect()
  }, [count])
  return (
    <>
      {pieces.slice(0, count)}
      {count < pieces.length && <Box ref={place} sx={{ minHeight: '100dvh' }} />}
    </>
  )
}
