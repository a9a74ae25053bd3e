import { withdrawOtherWays } from './otherWays'

const listeners = new Set<() => void>()
let leaving = false
let late = false
let free = false
let keyboardStop: HTMLElement | null = null

/** The address has changed, or is about to, and the old page is still on the screen. */
export const isLeaving = () => leaving

export function subscribeToLeaving(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** The next page takes longer than usual, and the old one can't be used meanwhile. */
export const isLate = () => late

/** The next page can't be had for now, and the old one can be used on: whoever does so stays there. */
export const isFree = () => leaving && free

function change(next: { leaving: boolean; late: boolean; inert: boolean; free?: boolean }) {
  free = !!next.free
  if (leaving === next.leaving && late === next.late && document.body.inert === next.inert) return
  leaving = next.leaving
  late = next.late
  keyboardStop ??= document.querySelector<HTMLElement>(':focus-visible:not(input, textarea)')
  document.body.inert = next.inert
  if (!next.inert) {
    withdrawOtherWays()
    // Where no input is taken, the keyboard has lost its place.
    keyboardStop?.focus({ preventScroll: true })
    keyboardStop = null
  }
  for (const listener of listeners) listener()
}

/** A page that is being left takes no input, nor do its dialogs; for a moment alone that isn't worth its price. */
export const setLeaving = (next: boolean, { inert = next } = {}) =>
  change({ leaving: next, late: false, inert })

export const setLate = () => document.body.inert && change({ leaving, late: true, inert: true })

export const freeOldPage = () => change({ leaving, late: false, inert: false, free: true })

let spokenFor = 0

/** Whoever leads on after a purchase tells by themselves when the next page doesn't come: it was no failure. */
export const isSpokenFor = () => spokenFor > 0

/** Until the function that it gives is called. */
export function speakForNextPage() {
  spokenFor++
  return () => void spokenFor--
}

let arriving = false

/** The next page is being drawn, in one go. */
export const isArriving = () => arriving

export const setArriving = (next: boolean) => {
  arriving = next
}

/** Waits for the next page, if one is on its way. */
export const whenLeft = () =>
  new Promise<void>((resolve) => {
    if (!leaving) return resolve()
    const stop = subscribeToLeaving(() => {
      if (leaving) return
      stop()
      resolve()
    })
  })
