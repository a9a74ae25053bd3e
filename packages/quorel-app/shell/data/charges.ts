import { canonicalStringify } from '@apollo/client/utilities'
import { isBeingLeft } from '#/shell/navigation/chunkRecovery'
import { watchUse } from '#/shell/navigation/oldPage'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { shownSession } from '#/shell/session/shownSession'
import { whenUserGoes } from './formerUser'
import { day, type Kept, keepPayment, readPayment, type Success } from './keptPayments'
import { otherPayments } from './otherPayments'

/** One press that sends something. */
export interface Charge {
  operation: string
  variables: unknown
  /** The page whose buttons wait for it. */
  pathname?: string
  /** That page's number: the same page entered again has another. */
  visit?: number
  /** Whose it is. */
  uid?: string
}

export type Cost = { unit: 'points' | 'yen' | 'tickets'; amount: number }

/** What was sent, until somebody tells what became of it. */
export interface Open {
  /** By the service's clock: when it was first sent. */
  sentAt: number
  /** As long as it may bring an answer: the service carries out one charge under it, however often it is sent. */
  key?: string
  /** Of a payment: the page that lists it. */
  history?: string
  /** What it may have taken: nobody pays that again unasked. */
  cost?: Cost
}

/** The same in the page that has sent it. */
export interface OpenHere extends Open {
  /** When its answer was lost. */
  lostAt?: number
  /** Asks what became of it, with the values that the screen had at the press. */
  look?: unknown
}

/**
 * The states of a charge, each with what the next press of the same charge does. One that is in none of them is sent.
 * They outlast the screen, and those of a payment also the page.
 */
interface State {
  /** A press is at work: the next one says so at most. */
  running?: Charge
  /** See `nextStep`. */
  open?: OpenHere
  /** It has succeeded, and its user may not know: the next press says so, once, in that visit of its page or in any. */
  unseen?: { visit?: number; toldAt?: number }
}

/** `repeat` sends the very same charge again, `look` first asks what became of it. */
export function nextStep(open: Open | undefined, at: number): 'send' | 'repeat' | 'look' {
  if (!open || at - open.sentAt > day) return 'send'
  return open.key ? 'repeat' : 'look'
}

const states = new Map<string, State>()
const listeners = new Set<() => void>()

export const nameOf = ({ operation, variables }: Charge) => canonicalStringify([operation, variables])
const isOf = (operation: string, name: string) => name.startsWith(`["${operation}"`)
const stateOf = (charge: Charge) => states.get(nameOf(charge)) ?? {}

function change(name: string, next: State) {
  const state = { ...states.get(name), ...next }
  if (state.running || state.open || state.unseen) states.set(name, state)
  else states.delete(name)
  for (const listener of listeners) listener()
}

export function subscribeToCharges(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const isChargeRunning = (operation: string, pathname?: string) =>
  [...states.values()].some(
    ({ running }) => running?.operation === operation && running.pathname === pathname,
  )

/** The second of two taps: nobody waits for another answer. */
export const isRepeated = (charge: Charge) => stateOf(charge).running?.visit === charge.visit

/** Gives the function that ends it; nothing while the same charge, or another of its page's, is running. */
export function beginCharge(charge: Charge) {
  const { running } = stateOf(charge)
  if (running) awaited.add(running)
  if (running || isChargeRunning(charge.operation, charge.pathname)) return undefined
  change(nameOf(charge), { running: charge })
  return () => {
    if (!isForgotten(charge)) change(nameOf(charge), { running: undefined })
  }
}

/** Pressed last, once or again: their user waits for them. */
const awaited = new Set<Charge>()
watchUse(() => awaited.clear())

/** Its answer is looked for, and only the same press waits. Gives the way back for whoever begins nothing else. */
export function leavePage(charge: Charge) {
  const { pathname, visit } = charge
  awaited.add(charge)
  Object.assign(charge, { pathname: undefined, visit: undefined })
  change(nameOf(charge), {})
  return () => void (awaited.has(charge) && Object.assign(charge, { pathname, visit }))
}

/** Its user has signed out since it began. */
export const isForgotten = (charge: Charge) => stateOf(charge).running !== charge

export const noteUnseen = (charge: Charge, unseen?: State['unseen']) => change(nameOf(charge), { unseen })

const readingTime = 1500

/** True for the first press after an unseen success, and for those that come before its message can be read. */
export function takeUnseen(charge: Charge) {
  const { unseen } = stateOf(charge)
  if (!unseen || (unseen.visit ?? charge.visit) !== charge.visit) return false
  unseen.toldAt ??= performance.now()
  if (performance.now() - unseen.toldAt < readingTime) return true
  noteUnseen(charge)
  return false
}

/** Whether a charge of this operation was sent of which nobody has told since. */
export const isInDoubt = (operation: string) =>
  [...states].some(([name, { open, running }]) => open && !running?.pathname && isOf(operation, name))

/** The charge is about to be sent, and may happen. Resolves once that is kept. */
export async function noteSent(charge: Charge, open: OpenHere) {
  if (isForgotten(charge)) return
  const name = nameOf(charge)
  change(name, { open })
  const { look, ...kept } = open
  if (open.history) return void (await keep(name, { ...kept, page }))
  // What the others' questions compare has moved. A payment's stay open all the same.
  for (const [other, state] of states)
    if (other !== name && isOf(charge.operation, other) && state.open && !state.open.history)
      change(other, { open: undefined })
}

/** Somebody has told what became of it. A payment's success is kept until its user has heard of it. */
export function settle(charge: Charge, success?: Success) {
  if (isForgotten(charge)) {
    // Whoever was signed out by it would be told after their next login that nobody knows.
    if (!success) void keepPayment(nameOf(charge), undefined, charge.uid).catch(() => undefined)
    return
  }
  const name = nameOf(charge)
  const { history } = unheard.get(name) ?? stateOf(charge).open ?? {}
  change(name, { open: undefined })
  if (history) void keep(name, success && { success, history, page })
}

/** For whoever finds out by themselves. False when somebody else has. */
export function settleOpen(charge: Charge) {
  const name = nameOf(charge)
  if (!states.get(name)?.open) return false
  change(name, { open: undefined })
  void keep(name)
  return true
}

/** A lock of this name says that the page is still there, and may tell how its payments ended. */
export const page = generateRandomHashId()
const unheard = new Map<string, Kept>()
let letGo = () => {}

function keep(name: string, kept?: Kept) {
  if (kept?.page && !unheard.size) {
    // It goes with this page, however that ends.
    const ended = new Promise<void>((resolve) => {
      letGo = resolve
    })
    void navigator.locks?.request(page, () => ended).catch(() => undefined)
  }
  if (kept?.page) unheard.set(name, kept)
  else if (unheard.delete(name) && !unheard.size) letGo()
  return keepPayment(name, kept).catch(() => undefined)
}

/** What is open of a charge. A payment's may stem from a page that is gone, or have been settled in another window. */
export async function recall(charge: Charge, isPayment: boolean): Promise<OpenHere | undefined> {
  const { open } = stateOf(charge)
  if (!isPayment) return open
  const kept = await readPayment(nameOf(charge)).catch(() => undefined)
  // A device that refuses it has what this page knows.
  if (!kept) return open
  const { page, success, ...stored } = kept
  const own = open?.sentAt === stored.sentAt ? open : undefined
  const found = stored.sentAt ? { ...own, ...(stored as Open) } : undefined
  change(nameOf(charge), { open: found })
  return found
}

/** A page that goes breaks its requests off first. One that is still there by then has told of it. */
const farewell = 3000

/** The user has heard how a payment ended, or that nobody knows. */
export function noteHeard(charge: Charge) {
  const name = nameOf(charge)
  const kept = unheard.get(name)
  if (!kept) return
  const { page, success, ...open } = kept
  const write = () => void (unheard.get(name) === kept && keep(name, success ? undefined : open))
  // What is told while the next document is on its way, nobody reads.
  if (!success || isBeingLeft()) setTimeout(write, farewell)
  else write()
}

const keptOut = new Set<string>()
otherPayments.addEventListener('message', ({ data: { uid, name } }) => {
  if (uid !== shownSession.user?.uid) return
  const isAwaited = keptOut.delete(name) || !!states.get(name)?.open
  if (isAwaited) change(name, { open: undefined, unseen: {} })
})

/**
 * Keeps a payment from the browser's other windows, until the function that it gives is called or the page has gone.
 * Nothing while another window sends the same.
 */
export const lockOut = (charge: Charge) =>
  new Promise<(() => void) | undefined>((resolve) => {
    const name = nameOf(charge)
    const free = () => resolve(() => {})
    // A page on plain http has no locks.
    if (!navigator.locks) return free()
    const hold = (lock: Lock | null) => {
      keptOut.delete(name)
      if (lock) return new Promise<void>((unlock) => resolve(unlock))
      keptOut.add(name)
      return resolve(undefined)
    }
    navigator.locks.request(`${shownSession.user?.uid} ${name}`, { ifAvailable: true }, hold).catch(free)
  })

/** One that was kept out of it, or never heard its answer, has the same press under its user's finger. */
export const tellOtherWindows = (charge: Charge) =>
  otherPayments.postMessage({ uid: shownSession.user?.uid, name: nameOf(charge) })

export function forgetCharges() {
  states.clear()
  unheard.clear()
  letGo()
  for (const listener of listeners) listener()
}
whenUserGoes(forgetCharges)
