import { useEffect, useEffectEvent } from 'react'
import { isLeaving } from './leaving'

/**
 * Whole pages that lie over the shown one, the topmost last. Each has an entry in the browser's history, at the same
 * address: a step back closes it alone. The entry of one that was closed otherwise stays, for a step taken there and
 * then could cut off a way to another site: the next page or cover takes it over, and a step back passes it.
 */
const covers: { close: () => void }[] = []
const listeners = new Set<() => void>()

/** How many covers the present entry stands for. */
export const countCovers = (): number => window.history.state?.covers ?? 0

const beganTab = window.history.length === 1

/** Whether the tab began with this page. An entry that follows another one tells of it. */
export const isFirstOfTab = () => beganTab && !window.history.state?.before

let known = countCovers()

/** To be called after each change of the history that is made here. */
export const noteEntry = () => {
  known = countCovers()
}

/** Gives each cover its entry. */
function settle() {
  if (isLeaving()) return
  for (let count = countCovers() + 1; count <= covers.length; count++)
    window.history.pushState({ ...window.history.state, covers: count }, '')
  noteEntry()
}

/** For the time after what React draws now. */
export const settleCovers = () => void setTimeout(() => inTurn(settle))

/** A browser takes a step a moment later, on a busy phone much later, and rarely not at all. */
export const stepLimit = 3000
let afterStep: (() => void)[] | undefined

function endStep(step = afterStep) {
  if (!step || step !== afterStep) return
  afterStep = undefined
  for (const next of step) next()
}

/** Runs a change of the history once those before it are through. */
export const inTurn = (change: () => void) =>
  afterStep ? void afterStep.push(() => inTurn(change)) : change()

/** Steps back without leaving the shown page. Every other change of the history waits until `change` has been made. */
export function stepWithin(entries: number, change: () => void) {
  afterStep = [change]
  setTimeout(endStep, stepLimit, afterStep)
  window.history.go(-entries)
}

/** Runs a change on the page's own entry, which stands below those of its covers. */
export const uncovered = (change: () => void) =>
  inTurn(() => (countCovers() ? stepWithin(countCovers(), change) : change()))

/** Whether a step of the browser led only to or from a cover of the shown page. One that was closed is passed on. */
export function passCovers(isShownPage: boolean, goOn: () => void) {
  const before = known
  noteEntry()
  if (afterStep) {
    endStep()
    return true
  }
  if (!isShownPage || known === before) return false
  // Forward there is only what was closed.
  if (known > before) return true
  // The uppermost closes in any case: the step may have left the entry of one that was closed before.
  const left = covers.slice(Math.min(known, covers.length - 1))
  for (const { close } of left.toReversed()) close()
  if (left.length) for (const tell of listeners) tell()
  else if (!isFirstOfTab()) goOn()
  // One that doesn't close takes its entry again.
  settleCovers()
  return true
}

export const hasCover = () => covers.length > 0

/** Calls back when a step back has closed a cover: for what lies over it. */
export function subscribeToUncovering(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** For a whole page over the present one: while it is open, a step back closes it. */
export function useCover(isOpen: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (!isOpen) return
    const cover = { close: () => close() }
    covers.push(cover)
    settleCovers()
    return () => void covers.splice(covers.indexOf(cover), 1)
  }, [isOpen])
}
