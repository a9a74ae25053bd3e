import { getStoredJson, setStoredItem } from '#/shell/device/preferences'
import { textHash } from '#/shell/device/textHash'
import { type Charge, type Cost, nameOf } from './charges'
import { now } from './clock'
import { day } from './keptPayments'

/** The time of a charge: one entry that the service wrote into a history then is its own. */
interface Time {
  from: number
  /** When it was answered. */
  to: number
}

/** Kept for all windows and the next page, and without a word on what it is or whose. */
interface Claim extends Time {
  name: number
  /** Of a payment. */
  cost?: number
  /** Nobody has told yet how it ended. */
  isOpen: boolean
}

/** A gateway gives up long before the service does. */
const longestWork = 10 * 60_000
/** `now()` may lag so far behind the service's time, and `earliestNow()` hardly ever runs ahead of it. */
const [mostBehind, mostAhead] = [15_000, 500]

export interface Entry {
  createdAt?: number | null
}

/** The entry of its time that is left for a charge when all `others` have theirs. */
export function findOwn<Found extends Entry>(
  entries: readonly Found[],
  sentAt: number,
  others: readonly Time[],
  latest = sentAt + longestWork,
) {
  const waiting = [...others].sort((one, other) => one.to - other.to)
  const timeOf = ({ createdAt }: Entry) => createdAt ?? 0
  return [...entries]
    .sort((one, other) => timeOf(one) - timeOf(other))
    .find((entry) => {
      const at = timeOf(entry)
      const owner = waiting.findIndex(({ from, to }) => at >= from - mostAhead && at <= to + mostBehind)
      if (owner >= 0) waiting.splice(owner, 1)
      return owner < 0 && at >= sentAt - mostAhead && at <= latest
    })
}

const marksOf = (charge: Charge, cost?: Cost) => ({
  name: textHash(`${charge.uid} ${nameOf(charge)}`),
  cost: cost && textHash([charge.uid, charge.operation, cost.unit, cost.amount].join(' ')),
})

// Outlasts a sign-out, as all that is open does.
const key = 'claims'
const read = async () => (await getStoredJson<{ claims: Claim[] }>(key)).claims ?? []

let last: Promise<unknown> = Promise.resolve()

/** Notes a charge as it is sent, and anew with how it ended. */
export function noteClaim(charge: Charge, cost: Cost | undefined, from: number, end?: 'done' | 'refused') {
  const marks = marksOf(charge, cost)
  const claim = { ...marks, from, to: end ? now() : from + longestWork, isOpen: !end }
  const change = async () => {
    const others = (await read()).filter(
      ({ name, cost, isOpen, to }) =>
        !(isOpen && name === marks.name) && to > now() - (cost ? day : longestWork),
    )
    await setStoredItem(key, { claims: end === 'refused' ? others : [...others, claim] })
  }
  last = last.then(change).catch(() => undefined)
}

/** What `recover` is told of the charge that it looks for. */
export interface Sent {
  cost?: Cost
  /** What was written before this time isn't its own. */
  since: number
  /** Whether what was done at this time is its own: another phone may have done it before or since. */
  isOwn: (time: number | null | undefined) => boolean
  /**
   * Its own among the entries that equal charges leave, or those of its operation which take as much: two equal draws may
   * lie a second apart.
   */
  ownOf: <Found extends Entry>(
    entries: readonly Found[],
    alike?: 'name' | 'cost',
  ) => Promise<Found | undefined>
}

export const sentOf = (charge: Charge, cost: Cost | undefined, sentAt: number, lostAt = now()): Sent => ({
  cost,
  since: sentAt - mostAhead,
  // Clocks differ, a service may write whole seconds, and a gateway gives up early.
  isOwn: (time) => !!time && time > sentAt - mostAhead - 1000 && time < lostAt + 5000,
  async ownOf(entries, alike = 'name') {
    // After the history: whatever stands in that has been claimed by now.
    await last
    const marks = marksOf(charge, cost)
    const others = (await read()).filter(
      (claim) => claim[alike] === marks[alike] && !(claim.isOpen && claim.name === marks.name),
    )
    return findOwn(entries, sentAt, others)
  },
})
