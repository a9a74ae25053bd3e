import { useLayoutEffect } from 'react'
import { appHistory } from './history'
import { useLocation } from './useRouteNavigation'

const patience = 3000
const userMoves = ['wheel', 'touchstart', 'keydown'] as const

// A list may need a moment to be as long as it was; the user's own scrolling ends the wait.
function scrollOnceTallEnough(top: number) {
  const stop = new AbortController()
  const observer = new ResizeObserver(() => {
    window.scrollTo(0, top)
    if (window.scrollY >= top - 1) stop.abort()
  })
  const timer = setTimeout(() => stop.abort(), patience)
  stop.signal.addEventListener('abort', () => {
    clearTimeout(timer)
    observer.disconnect()
  })
  for (const move of userMoves) window.addEventListener(move, () => stop.abort(), { signal: stop.signal })
  observer.observe(document.body)
  return () => stop.abort()
}

/** A new page opens at its top, a step back where the page was left. */
export function useScrollPosition() {
  const location = useLocation()
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of location moves the window
  useLayoutEffect(() => {
    const top = appHistory.getScrollPosition()
    window.scrollTo(0, top)
    // Asking where the window is lays the new page out, before its query has left.
    if (top > 0 && window.scrollY < top - 1) return scrollOnceTallEnough(top)
  }, [location])
}
