import { useLayoutEffect } from 'react'
import { focusFollowedLink } from './followedLinks'
import { appHistory } from './history'
import { useLocation } from './useRouteNavigation'

const userMoves = ['wheel', 'touchmove', 'keydown'] as const

/** A press on something that may change the page, or on its scroll bar, which is the document's. */
const isUse = ({ target }: Event) =>
  target === document.documentElement ||
  (target instanceof Element && !!target.closest('a, button, input, textarea, label, summary, [tabindex]'))

// On a slow line a list takes its time to be as long as it was, and an answer that brings its first page anew may shorten
// it once more. Whoever moves the page or uses it stays where they are.
function holdPlace(top: number) {
  const stop = new AbortController()
  const { signal } = stop
  let isShort = true
  let place = 0
  const observer = new ResizeObserver(() => {
    const wasShort = isShort
    isShort = document.documentElement.scrollHeight - window.innerHeight < top - 1
    // At its end the list reads on.
    if (isShort || wasShort) window.scrollTo(0, top)
    place = window.scrollY
  })
  // A tap on an iPhone's status bar leads to the top, and the page hears of no finger.
  const noteTop = () => {
    const { scrollHeight } = document.documentElement
    if (place > 0 && window.scrollY === 0 && scrollHeight > window.innerHeight) stop.abort()
  }
  window.addEventListener('scroll', noteTop, { signal, passive: true })
  signal.addEventListener('abort', () => observer.disconnect())
  for (const move of userMoves) window.addEventListener(move, () => stop.abort(), { signal, passive: true })
  window.addEventListener('mousedown', (event) => isUse(event) && stop.abort(), { signal, capture: true })
  observer.observe(document.body)
  return () => stop.abort()
}

/** A new page opens at its top, a step back where the page was left, with the keyboard on the link that was followed. */
export function useScrollPosition() {
  const location = useLocation()
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of location moves the window
  useLayoutEffect(() => {
    const top = appHistory.getScrollPosition()
    window.scrollTo(0, top)
    if (top > 0) return holdPlace(top)
  }, [location])
  useLayoutEffect(() => focusFollowedLink(location.key), [location])
}
