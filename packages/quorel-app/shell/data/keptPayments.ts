import {
  getStoredJson,
  paymentKey,
  removeStoredItem,
  sealedPaymentKey,
  setStoredItem,
} from '#/shell/device/preferences'
import { canSeal, hashOf, seal, unseal } from '#/shell/device/sealed'
import { shownSession } from '#/shell/session/shownSession'
import type { Open } from './charges'
import { now } from './clock'

/** What the device keeps of a payment, for all windows of its user, for the next page, and for their next login. */
export interface Kept extends Partial<Open> {
  /** The page whose user hasn't heard yet how it ended. */
  page?: string
  success?: Success
}

export interface Success {
  text?: string
  /** Where the user finds what they got. */
  path?: string
  /** The page that is about to say so. */
  completion?: string
}

/** For so long nobody pays the same again unawares. */
export const day = 24 * 3_600_000

interface Entry {
  uid: string
  name: string
  kept: Kept
}

/** On the device. Sealed, it outlasts a sign-out: nothing in it tells anybody else whose it is, or of what. */
interface Stored {
  until: number
  /** An `Entry`, which its user's id opens. */
  sealed?: string
  /** The same where nothing can be sealed. A sign-out or another user's start takes it. */
  entry?: Entry
}

const keyOf = async (uid: string, name: string) =>
  canSeal() ? `${sealedPaymentKey} ${await hashOf(`${uid} ${name}`)}` : `${paymentKey} ${uid} ${name}`

let last: Promise<unknown> = Promise.resolve()

/** None overtakes the one before it. */
function inTurn<Value>(work: (uid: string) => Promise<Value>, uid = shownSession.user?.uid ?? '') {
  const done = last.then(() => work(uid))
  last = done.catch(() => undefined)
  return done
}

/** Without `kept` it is forgotten. */
export const keepPayment = (name: string, kept?: Kept, user?: string) =>
  inTurn(async (uid) => {
    const key = await keyOf(uid, name)
    if (!kept) return removeStoredItem(key)
    const entry: Entry = { uid, name, kept }
    const until = (kept.sentAt ?? now()) + day
    const stored: Stored = canSeal() ? { until, sealed: await seal(entry, uid) } : { until, entry }
    await setStoredItem(key, stored)
  }, user)

/** Nothing where it isn't the user's. */
async function open({ sealed, entry }: Partial<Stored>, uid: string) {
  if (sealed) return unseal<Entry>(sealed, uid).catch(() => undefined)
  return entry?.uid === uid ? entry : undefined
}

/** Empty where nothing is known. */
export const readPayment = (name: string) =>
  inTurn(async (uid): Promise<Kept> => {
    const stored = await getStoredJson<Stored>(await keyOf(uid, name))
    return (await open(stored, uid))?.kept ?? {}
  })

/** The user's own among these. Those whose time is over go, whoever's they are. */
export const readPayments = (keys: readonly string[]) =>
  inTurn(async (uid) => {
    const own: Entry[] = []
    for (const key of keys) {
      const stored = await getStoredJson<Stored>(key)
      const entry = await open(stored, uid)
      const isOver = (stored.until ?? 0) < now() || (uid && !entry && !stored.sealed)
      if (isOver) await removeStoredItem(key)
      else if (entry) own.push(entry)
    }
    return own
  })
