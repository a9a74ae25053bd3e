import { useLayoutEffect } from 'react'
import { focusFollowedLink } from './followedLinks'
import { appHistory } from './history'
import { awaitScroll } from './scrollPositions'
import { useLocation } from './useRouteNavigation'

const userMoves = ['wheel', 'touchmove', 'keydown'] as const

/** A press on something that may change the page, or on its scroll bar, which is the document's. */
const isUse = ({ target }: Event) =>
  target === document.documentElement ||
  (target instanceof Element && !!target.closest('a, button, input, textarea, label, summary, [tabindex]'))

// On a slow line a list takes its time to be as long as it was, and an answer that brings its first page anew may shorten
// it once more. Whoever moves the page or uses it stays where they are.
function holdPlace(top: number) {
  const leaving = new AbortController()
  const { signal } = leaving
  let isShort = true
  let place = 0
  const letGo = () => observer.disconnect()
  function noteMove() {
    letGo()
    awaitScroll()
  }
  // A tap on an iPhone's status bar leads to the top, and the page hears of no finger.
  function noteTop() {
    const isTop = place > 0 && window.scrollY === 0
    if (!isTop || document.documentElement.scrollHeight <= window.innerHeight) return false
    noteMove()
    return true
  }
  const observer = new ResizeObserver(() => {
    if (noteTop()) return
    const wasShort = isShort
    isShort = document.documentElement.scrollHeight - window.innerHeight < top - 1
    // At its end the list reads on.
    if (isShort || wasShort) window.scrollTo(0, top)
    awaitScroll(isShort ? top : undefined)
    place = window.scrollY
  })
  awaitScroll(top)
  window.addEventListener('scroll', noteTop, { signal, passive: true })
  for (const move of userMoves) window.addEventListener(move, noteMove, { signal, passive: true })
  // Whoever goes on from here finds that place the next time.
  window.addEventListener('mousedown', (event) => isUse(event) && letGo(), { signal, capture: true })
  observer.observe(document.body)
  return () => {
    noteMove()
    leaving.abort()
  }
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
