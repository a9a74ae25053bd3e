import { NothingToTell } from '#/shell/data/nothingToTell'
import { isNativeApp } from '#/shell/device/platform'
import { shownSession } from './shownSession'
import { readEnd, readStoredUser } from './storedUser'

type PageUser = { uid: string } | null

// All windows of a browser share one sign-in, and Safari brings back a page with all that it held when it was left.
// It may hear of no change since.
let owner: PageUser | undefined
let wasStored = false
let isLost = false
let onLoss = () => {}

/** Says whose page this is. The start does, and every sign-in and sign-out of this very window. */
export function givePageTo(user: PageUser) {
  owner = user
  wasStored = false
}

/** Until somebody has found out whose it is. */
export const isUnclaimed = () => owner === undefined

/** Runs once, when somebody else has signed in, or its user has signed out, past this page. */
export function whenPageIsLost(run: () => void) {
  onLoss = run
}

export function losePage() {
  if (isLost || shownSession.isEnding) return
  const ended = readEnd()
  // The service has ended the sign-in, not its user: what they were typing here waits for them too.
  if (ended?.uid && ended.uid === owner?.uid && shownSession.end) return void shownSession.end(ended)
  isLost = true
  // It may be found out in the midst of a drawing.
  queueMicrotask(onLoss)
}

/**
 * The lock that every token passes, and all else that is done in a user's name: whether they are the one on this page,
 * and still signed in on the device. Once they aren't, the page is nobody's for good.
 */
export function isPageOf(user = owner) {
  if (owner === undefined) return true
  if (!isLost && !isNativeApp()) compareStored()
  // What ends late for somebody who has gone concerns no page.
  return !isLost && user?.uid === owner?.uid
}

function compareStored() {
  const stored = readStoredUser()
  if (stored?.uid === owner?.uid) wasStored = true
  // Without room on the device, the library keeps its user in memory alone.
  else if (stored ? !isVisitorsGuest(stored) : wasStored) losePage()
}

/** Whether a visitor has become this guest in another window, as by putting something into the cart. */
export function isVisitorsGuest(user: PageUser) {
  const stored = readStoredUser()
  // The identity library may have followed them already.
  return !!stored?.isAnonymous && stored.uid === user?.uid && (owner?.uid ?? stored.uid) === stored.uid
}

/** The same for what must not go on. */
export function requirePageOf(user = owner) {
  if (!isPageOf(user)) throw new NothingToTell('The page is no longer its user’s')
}
