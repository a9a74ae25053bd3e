import { useLayoutEffect } from 'react'
import { focusFollowedLink } from './followedLinks'
import { appHistory } from './history'
import { awaitScroll } from './scrollPositions'
import { useLocation } from './useRouteNavigation'

const acts = ['wheel', 'touchmove', 'keydown', 'mousedown'] as const
const movingKeys = /^( |Tab|Home|End|Page.+|Arrow(Up|Down))$/

/** Whether it moves the page by itself. A press on the document is one on its scroll bar. */
function isMove(event: Event) {
  if (event instanceof KeyboardEvent) return movingKeys.test(event.key)
  return event.type !== 'mousedown' || event.target === document.documentElement
}

/** A key, or a press on something that may change the page or lead on. */
const isUse = ({ type, target }: Event) =>
  type === 'keydown' ||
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
  // Whoever goes on from here without having moved it finds that place the next time.
  const noteAct = (event: Event) => (isMove(event) ? noteMove() : isUse(event) && letGo())
  for (const act of acts) window.addEventListener(act, noteAct, { signal, passive: true, capture: true })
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
