import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { flushSync } from 'react-dom'
import { framePainted, pause, whenAtRest, whenStill } from '#/shell/device/stillness'
import { appHistory } from '#/shell/navigation/history'
import { useIsAhead } from '#/shell/navigation/useRouteNavigation'

/** One piece after the other, each in a frame of its own. */
function createQueue(whenFree: () => Promise<unknown>) {
  const waiting = new Set<() => void>()
  let isRunning = false
  let drawnAt = 0
  async function run() {
    if (isRunning) return
    isRunning = true
    while (waiting.size) {
      await whenFree()
      const [draw] = waiting
      if (!draw) break
      waiting.delete(draw)
      drawnAt = performance.now()
      startTransition(draw)
    }
    isRunning = false
  }
  return {
    isEmpty: () => !waiting.size,
    /** Milliseconds since the last piece. */
    restsFor: () => performance.now() - drawnAt,
    join(draw: () => void) {
      waiting.add(draw)
      void run()
      return () => void waiting.delete(draw)
    },
  }
}

// Most visits move on before that, and all that is drawn must be taken away again.
const patience = 5000

const below = createQueue(whenAtRest)
const queues = {
  /** Whatever the user does. */
  unseen: createQueue(framePainted),
  /** Further down the page. */
  below,
  /** Out of sight at the side of a row: after all that lies below. */
  beside: createQueue(async () => {
    do {
      await pause(patience - below.restsFor())
      await whenStill(patience)
    } while (!below.isEmpty())
  }),
}

const unfinished = new Set<() => void>()
function finish() {
  // What they draw may miss parts of its own.
  while (unfinished.size) {
    const all = [...unfinished]
    unfinished.clear()
    flushSync(() => {
      for (const drawRest of all) drawRest()
    })
  }
}
addEventListener('beforeprint', finish)
/** The window has lost the focus, perhaps to the browser's search: what comes now is looked for at once. */
let isSearched = false
addEventListener('blur', () => {
  isSearched = true
  finish()
})
const noteReturn = () => {
  isSearched = false
}
for (const back of ['focus', 'pointerdown'])
  addEventListener(back, noteReturn, { capture: true, passive: true })
addEventListener('keydown', ({ key }) => key === 'Tab' && finish(), { capture: true })

interface Missing {
  /** Another one after each piece; undefined when all are there. */
  step: unknown
  drawNext: () => void
  drawRest: () => void
}

/**
 * Draws what is missing piece by piece, each in a frame of its own. All is there for a print, the browser's search and
 * the Tab key.
 */
export function useMissing(place: keyof typeof queues, { step, drawNext, drawRest }: Missing) {
  const next = useEffectEvent(drawNext)
  const rest = useEffectEvent(drawRest)
  const isFinished = step === undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step is followed by the next
  useEffect(() => {
    if (!isFinished) return queues[isSearched ? 'unseen' : place].join(() => next())
  }, [place, step, isFinished])
  useEffect(() => {
    if (isFinished) return
    const finish = () => rest()
    unfinished.add(finish)
    return () => void unfinished.delete(finish)
  }, [isFinished])
}

/** On the way back to a place further down, a page must be as long as it was. */
export function useOpensFurtherDown() {
  const isAhead = useIsAhead()
  return () => !isAhead && appHistory.getScrollPosition() > 0
}

/**
 * Of `total` pieces, how many are drawn: `first` at once, the others one by one while the user neither touches nor
 * moves the page. `drawTo` draws so many at once.
 */
export function usePieces(place: keyof typeof queues, total: number, first = 0) {
  const opensFurtherDown = useOpensFurtherDown()
  const [count, setCount] = useState(() =>
    first >= total || (place !== 'beside' && opensFurtherDown()) ? Infinity : first,
  )
  useMissing(place, {
    step: count === Infinity ? undefined : count,
    // Once all are there, pieces that join later push none out.
    drawNext: () => setCount(count + 1 < total ? count + 1 : Infinity),
    drawRest: () => setCount(Infinity),
  })
  return { count, drawTo: (wanted: number) => setCount((present) => Math.max(present, wanted)) }
}
