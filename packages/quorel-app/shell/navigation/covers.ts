import { useEffect, useEffectEvent } from 'react'
import { isLeaving } from './leaving'

/**
 * Whole pages that lie over the shown one, the topmost last. Each has an entry in the browser's history, at the same
 * address: a step back closes it alone. `history.ts` asks here before each of its steps.
 */
const covers: { close: () => void }[] = []
const listeners = new Set<() => void>()

/** How many covers the present entry stands for. After a reload they are gone, and it is left. */
export const countCovers = (): number => window.history.state?.covers ?? 0

/** A browser takes a step a moment later, or not at all. */
const stepLimit = 300
let afterStep: (() => void)[] | undefined

function step(back: number, next?: () => void) {
  afterStep = next ? [next] : []
  setTimeout(endStep, stepLimit, afterStep)
  window.history.go(-back)
}

function endStep(step = afterStep) {
  if (!step || step !== afterStep) return
  afterStep = undefined
  for (const next of step) next()
  settleCovers()
}

/** Gives each cover its entry, and takes those back whose covers have gone. */
function settle() {
  if (afterStep || isLeaving()) return
  const known = countCovers()
  if (known > covers.length) step(known - covers.length)
  for (let count = known + 1; count <= covers.length; count++)
    window.history.pushState({ ...window.history.state, covers: count }, '')
}

/** For the time after what React draws now. */
export const settleCovers = () => void setTimeout(settle)

/** Runs a change of the history where at most `kept` entries of covers lie below it. */
export function uncovered(kept: number, change: () => void) {
  if (afterStep) return void afterStep.push(() => uncovered(kept, change))
  const extra = countCovers() - kept
  if (extra > 0) step(extra, change)
  else change()
}

export const isCovered = () => countCovers() > 0

/** Whether a step of the browser led to or from a cover of the shown page, and not to another one. */
export function passCovers(isShownPage: boolean) {
  if (afterStep) {
    endStep()
    return true
  }
  if (!isShownPage || !(covers.length || isCovered())) return false
  const left = covers.slice(countCovers())
  for (const { close } of left.toReversed()) close()
  if (left.length) for (const tell of listeners) tell()
  // One that stays open takes its entry again, and a step forward finds no cover.
  settleCovers()
  return true
}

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
    return () => {
      covers.splice(covers.indexOf(cover), 1)
      settleCovers()
    }
  }, [isOpen])
}
