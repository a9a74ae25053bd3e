import Box from '@mui/material/Box'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { appHistory } from '#/shell/navigation/history'

/**
 * The end of a long page, drawn once the user comes within a screen of it: most visits don't get that far, and what
 * was drawn holds up the next page while it is taken away. On the way back to a place further down it is there at once.
 */
export function LastPart({ children }: { children: ReactNode }) {
  const [isNear, setNear] = useState(() => appHistory.getScrollPosition() > 0)
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!place.current) return
    const observer = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && setNear(true), {
      rootMargin: '100%',
    })
    observer.observe(place.current)
    return () => observer.disconnect()
  }, [])
  return isNear ? children : <Box ref={place} sx={{ minHeight: '100dvh' }} />
}
