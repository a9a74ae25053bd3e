import { getStoredJson, paymentKey, removeStoredItem, setStoredItem } from '#/shell/device/preferences'
import { hashOf, seal, unseal } from '#/shell/device/sealed'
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

/** On the device. A sign-out leaves it, and nothing in it tells anybody else whose it is, or of what. */
interface Stored {
  until: number
  /** An `Entry`, which its user's id opens. */
  sealed: string
}

interface Entry {
  name: string
  kept: Kept
}

const keyOf = async (uid: string, name: string) => paymentKey + (await hashOf(`${uid} ${name}`))

let last: Promise<unknown> = Promise.resolve()

/** None overtakes the one before it. */
function inTurn<Value>(work: (uid: string) => Promise<Value>) {
  const { uid = '' } = shownSession.user ?? {}
  const done = last.then(() => work(uid))
  last = done.catch(() => undefined)
  return done
}

/** Without `kept` it is forgotten. */
export const keepPayment = (name: string, kept?: Kept) =>
  inTurn(async (uid) => {
    const key = await keyOf(uid, name)
    if (!kept) return removeStoredItem(key)
    const sealed = await seal({ name, kept } satisfies Entry, uid)
    await setStoredItem(key, { until: (kept.sentAt ?? now()) + day, sealed } satisfies Stored)
  })

/** Empty where nothing is known. */
export const readPayment = (name: string) =>
  inTurn(async (uid): Promise<Kept> => {
    const { sealed } = await getStoredJson<Stored>(await keyOf(uid, name))
    return sealed ? (await unseal<Entry>(sealed, uid)).kept : {}
  })

/** The user's own among these. Those whose time is over go, whoever's they are. */
export const readPayments = (keys: readonly string[]) =>
  inTurn(async (uid) => {
    const own: Entry[] = []
    for (const key of keys) {
      const { until = 0, sealed = '' } = await getStoredJson<Stored>(key)
      if (until < now()) await removeStoredItem(key)
      else
        await unseal<Entry>(sealed, uid).then(
          (entry) => own.push(entry),
          () => undefined,
        )
    }
    return own
  })
