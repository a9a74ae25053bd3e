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

export const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration))

// A busy device with something that always moves has no idle time.
const idlePatience = { timeout: 5000 }
const whenIdle = () =>
  new Promise<unknown>((resolve) =>
    'requestIdleCallback' in window ? requestIdleCallback(resolve, idlePatience) : setTimeout(resolve),
  )

/** For work that takes longer than a frame and can wait: the browser is idle between two frames of a swipe too. */
export async function whenStill(after = stillAfter) {
  for (;;) {
    await whenIdle()
    const rest = movedAt + after - performance.now()
    if (rest <= 0) return
    await pause(rest)
  }
}

let fingers = 0
let glidedAt = -Infinity
const restsAfter = 150

const noteGlide = () => {
  glidedAt = performance.now()
}
for (const move of ['scroll', 'touchmove'])
  addEventListener(move, noteGlide, { passive: true, capture: true })
const countFingers = ({ touches }: TouchEvent) => {
  fingers = touches.length
}
addEventListener(
  'touchstart',
  (event) => {
    countFingers(event)
    // An element that is taken away under the finger tells nobody else of its end.
    for (const end of ['touchend', 'touchcancel'] as const)
      event.target?.addEventListener(end, countFingers as EventListener, { once: true, passive: true })
  },
  { passive: true, capture: true },
)

export const isAtRest = () => !fingers && performance.now() >= glidedAt + restsAfter

/** Behind a frame, and neither under a finger nor while the page glides: for work that may take a frame of its own. */
export async function whenAtRest() {
  await framePainted()
  while (!isAtRest()) await pause(restsAfter)
}

/** Behind the next frame, or a moment later in a window that draws none. */
export const framePainted = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
    setTimeout(resolve, 100)
  })
