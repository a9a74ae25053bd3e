import type { AppLocation } from './history'

/** Without a tap by then, what was made ready for it goes. */
export const longestTouch = 3000

let ahead: AppLocation | undefined
const listeners = new Set<() => void>()

/** Where the page will be that is being drawn out of sight, while a finger is on its tab. */
export const getAhead = () => ahead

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
addEventListener('pointercancel', () => setAhead())
