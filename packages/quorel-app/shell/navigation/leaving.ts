import { getPlace, subscribeToPlace, tell } from './history'
import { isFree, isLeft } from './place'

/** The address has changed, or is about to, and the old page is still on the screen. */
export const isLeaving = () => isLeft(getPlace())

export const subscribeToLeaving = subscribeToPlace

/** The next page takes longer than usual, and the old one can't be used meanwhile. */
export const isLate = () => getPlace().awaited?.oldPage === 'late'

/** The next page can't be had for now: the old one can be used on. Whoever does so stays there. */
export const freeOldPage = () => tell({ type: 'waits', oldPage: 'free', turn: getPlace().turn })

let spokenFor = 0

/** Whoever leads on after a purchase tells by themselves when the next page doesn't come: it was no failure. */
export const isSpokenFor = () => spokenFor > 0

/** Until the function that it gives is called. */
export function speakForNextPage() {
  spokenFor++
  return () => void spokenFor--
}

const isAwaited = () => isLeaving() || isFree(getPlace())

/** Waits for the next page, if one is on its way, until it is there or isn't wanted any more. */
export const whenLeft = () =>
  new Promise<void>((resolve) => {
    if (!isAwaited()) return resolve()
    const stop = subscribeToLeaving(() => {
      if (isAwaited()) return
      stop()
      resolve()
    })
  })
