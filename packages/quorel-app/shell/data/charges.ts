import { canonicalStringify } from '@apollo/client/utilities'
import { getStoredJson, removeStoredItem, setStoredItem } from '#/shell/device/preferences'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { now } from './clock'
import { whenUserGoes } from './formerUser'

// What is known of charges lives here, since it must outlast the screen that sent them.

export interface Charge {
  operation: string
  variables: unknown
  /** The page on which it was asked for. */
  pathname: string
  /** That page's number: the same page entered again has another. */
  visit: number
}

const unanswered = new Map<string, { key: string; visit?: number; isKept: boolean }>()
const doubts = new Map<string, { charge: Charge; question: unknown }>()
const running = new Map<string, Charge>()
const surprises = new Map<string, { visit?: number; toldAt?: number }>()
const readingTime = 1500
const listeners = new Set<() => void>()

export const nameOf = ({ operation, variables }: Charge) => canonicalStringify([operation, variables])

function notify() {
  for (const listener of listeners) listener()
}

export function subscribeToCharges(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const isChargeRunning = (operation: string, pathname: string) =>
  [...running.values()].some((charge) => charge.operation === operation && charge.pathname === pathname)

/** The second of two taps: nobody waits for another answer. */
export const isRepeated = (charge: Charge) => running.get(nameOf(charge))?.visit === charge.visit

/** Gives the function that ends it; nothing while the same charge, or another of its page's, is running. */
export function beginCharge(charge: Charge) {
  const name = nameOf(charge)
  if (running.has(name) || isChargeRunning(charge.operation, charge.pathname)) return undefined
  running.set(name, charge)
  notify()
  return () => {
    if (!isForgotten(charge)) running.delete(name)
    notify()
  }
}

const keptOut = new Set<string>()
const windows = new BroadcastChannel('payments')
windows.onmessage = ({ data }) => {
  const isAwaited = [keptOut.delete(data), unanswered.delete(data)].includes(true)
  if (isAwaited) surprises.set(data, {})
}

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
    navigator.locks.request(`payment ${name}`, { ifAvailable: true }, hold).catch(free)
  })

/** One that was kept out of it, or never heard its answer, has the same press under its user's finger. */
export const tellOtherWindows = (charge: Charge) => windows.postMessage(nameOf(charge))

type KeptKey = { key: string; sentAt: number }
const keptFor = 24 * 3_600_000
const keptUnder = (name: string) => `charge ${name}`

/** A key outlives its page, and serves other windows: with another one, the same press would pay again. */
export async function restoreKey(charge: Charge) {
  const name = nameOf(charge)
  const known = unanswered.get(name)
  const kept = await getStoredJson<KeptKey>(keptUnder(name)).catch(() => undefined)
  // A browser that refuses its storage has this page's keys alone.
  if (!kept) return
  const { key, sentAt = 0 } = kept
  if (!key || now() - sentAt > keptFor) {
    if (known?.isKept) unanswered.delete(name)
  } else if (key !== known?.key) unanswered.set(name, { key, isKept: true })
}

const keepKey = (name: string, key?: string) =>
  void (
    key
      ? setStoredItem(keptUnder(name), { key, sentAt: now() } satisfies KeptKey)
      : removeStoredItem(keptUnder(name))
  ).catch(() => undefined)

/** The key of a charge. It stays the same for the same charge until the service has answered. */
export function chargeKey(charge: Charge, isKept = false) {
  const name = nameOf(charge)
  const known = unanswered.get(name)
  const sent = known ?? { key: generateRandomHashId(), visit: charge.visit, isKept }
  unanswered.set(name, sent)
  if (isKept) keepKey(name, sent.key)
  return {
    key: sent.key,
    isRepeated: !!known,
    /** The user has been elsewhere since the first sending. */
    isOfEarlierVisit: sent.visit !== charge.visit,
    answered() {
      unanswered.delete(name)
      if (sent.isKept) keepKey(name)
    },
  }
}

/** Keeps the question that a lost answer has left open, until the operation is asked for again. */
export function leaveDoubt(charge: Charge, question: unknown) {
  if (!isForgotten(charge)) doubts.set(charge.operation, { charge, question })
}

/** The last answer to the operation was lost, and nothing has told since whether it happened. */
export const isInDoubt = (operation: string) => doubts.has(operation)

/** For whoever finds the answer by themselves. False when it has been found already. */
export const settleDoubt = (operation: string) => doubts.delete(operation)

/** Only for the same charge on the same page: after any other, what the question compares has moved. */
export function takeDoubt<Question>(charge: Charge) {
  const doubt = doubts.get(charge.operation)
  doubts.delete(charge.operation)
  const isSame = doubt?.charge.pathname === charge.pathname && nameOf(doubt.charge) === nameOf(charge)
  return isSame ? (doubt.question as Question) : undefined
}

/**
 * It has succeeded, and its user may not know: the same press lies under their finger again, in that visit of its page
 * or, where none is named, in any.
 */
export const leaveSurprise = (charge: Charge, visit?: number) => surprises.set(nameOf(charge), { visit })

/** True for the first such press, and for those that come before its message can be read. */
export function takeSurprise(charge: Charge) {
  const surprise = surprises.get(nameOf(charge))
  if (!surprise || (surprise.visit ?? charge.visit) !== charge.visit) return false
  surprise.toldAt ??= performance.now()
  return performance.now() - surprise.toldAt < readingTime || !surprises.delete(nameOf(charge))
}

/** Its user has signed out since it began. */
export const isForgotten = (charge: Charge) => running.get(nameOf(charge)) !== charge

export function forgetCharges() {
  unanswered.clear()
  doubts.clear()
  surprises.clear()
  running.clear()
  notify()
}
whenUserGoes(forgetCharges)
