import { inTime } from '#/shell/device/inTime'

type Entry = { id: string }

const patience = 5000

export const idsOf = (entries: readonly Entry[]) => entries.map(({ id }) => id)

/** For `prepare` of a purchase with a key: a history that is away or slow doesn't hold it up. */
export const ifAnswered = <Known>(asked: Promise<Known>) => inTime(patience, asked).catch(() => null)

/** What wasn't there before. Where nobody knows what was, only "none" is an answer. */
export function newSince<Found extends Entry>(known: readonly string[] | null, found: readonly Found[]) {
  if (!known && found.length) throw new Error('Nobody knows which of these are new')
  return found.filter(({ id }) => !known?.includes(id))
}
