const moves = ['scroll', 'pointerdown', 'touchmove', 'keydown']
const stillAfter = 1000

/** Calls back whenever the user scrolls, touches or types. */
export function onMove(listener: () => void) {
  for (const move of moves) addEventListener(move, listener, { passive: true, capture: true })
}

let movedAt = -Infinity

/** An animation says here how long it will run, in milliseconds. */
export function noteMove(duration: number) {
  movedAt = Math.max(movedAt, performance.now() + duration)
}
onMove(() => noteMove(0))

/** For work that takes longer than a frame and can wait: the browser is idle between two frames of a swipe too. */
export async function whenStill() {
  do await new Promise((resolve) => (window.requestIdleCallback ?? setTimeout)(resolve))
  while (performance.now() < movedAt + stillAfter)
}

/** Behind the next frame, or a moment later in a window that draws none. */
export const framePainted = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
    setTimeout(resolve, 100)
  })
