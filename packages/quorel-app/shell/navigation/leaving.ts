const listeners = new Set<() => void>()
let leaving = false

/** The address has changed, or is about to, and the old page is still on the screen. */
export const isLeaving = () => leaving

export function subscribeToLeaving(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** A page that is being left takes no input, nor do its dialogs. */
export function setLeaving(next: boolean) {
  if (leaving === next) return
  leaving = next
  document.body.inert = next
  for (const listener of listeners) listener()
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
      stop()
      resolve()
    })
  })
