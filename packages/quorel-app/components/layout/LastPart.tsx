import Box from '@mui/material/Box'
import { Children, type ReactNode, startTransition, useEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { appHistory } from '#/shell/navigation/history'

/**
 * The end of a long page, drawn piece by piece as the user comes within a screen of it: most visits don't get that
 * far, and what was drawn holds up the next page while it is taken away. On the way back to a place further down it
 * is there at once, as it is for a print and for the browser's own search.
 */
export function LastPart({ children }: { children: ReactNode }) {
  const pieces = Children.toArray(children)
  const [count, setCount] = useState(() => (appHistory.getScrollPosition() > 0 ? Infinity : 0))
  // Once all are there, pieces that join later push none out.
  const next = count + 1 < pieces.length ? count + 1 : Infinity
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!place.current) return
    const drawNext = () => startTransition(() => setCount(next))
    const observer = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && drawNext(), {
      rootMargin: '100%',
    })
    observer.observe(place.current)
    return () => observer.disconnect()
  }, [next])
  useEffect(() => {
    const drawAll = () => flushSync(() => setCount(Infinity))
    // The window loses the focus to the browser's search.
    for (const event of ['beforeprint', 'blur']) addEventListener(event, drawAll)
    return () => {
      for (const event of ['beforeprint', 'blur']) removeEventListener(event, drawAll)
    }
  }, [])
  return (
    <>
      {pieces.slice(0, count)}
      {count < Infinity && <Box ref={place} sx={{ minHeight: '100dvh' }} />}
    </>
  )
}
