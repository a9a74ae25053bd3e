import type { AppLocation } from './history'

/** Without a tap by then, what was made ready for it goes. */
export const longestTouch = 3000

let ahead: AppLocation | undefined
let touched: string | undefined
const listeners = new Set<() => void>()

/** Where the page will be that is being drawn out of sight, while a finger is on its tab. */
export const getAhead = () => ahead

export const noteTouch = (path: string) => {
  touched = path
}

/** The answer for which a page waits may come when the finger has gone on to another tab, or moves the page. */
export const isTouched = (path: string) => touched === path

export function subscribeToAhead(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export function setAhead(next?: AppLocation) {
  if (next === ahead) return
  // It is shown now, or goes.
  if (ahead) ahead.isAhead = false
  ahead = next
  if (next) setTimeout(() => ahead === next && setAhead(), longestTouch)
  for (const listener of listeners) listener()
}

// The finger moves the page instead.
addEventListener('pointercancel', () => {
  touched = undefined
  setAhead()
})
