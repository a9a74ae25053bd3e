import type { ErrorLike } from '@apollo/client'
import { inTime } from '../device/inTime'
import { nextChance } from '../device/onReconnect'
import { serviceFailure } from './serviceFailure'

export type Maybe<Found> = Found | null | undefined | false

/** Asks once whether a charge has happened. An `error` says that nobody can tell. */
async function askOnce<Found>(look: () => Promise<Maybe<Found>>, patience: number) {
  try {
    return { found: (await inTime(patience, look())) || undefined }
  } catch (error) {
    // Any other error says nothing of the charge: sent again, it could be paid twice.
    return { error: serviceFailure(error).code === 'NOT_FOUND' ? undefined : (error as ErrorLike) }
  }
}

const searchTime = 20_000
const quietTime = 1000
const lookPatience = { long: 10_000, short: 5000 }
export type Search = keyof typeof lookPatience

/**
 * Asks what became of a charge, and once more where nobody could tell. A `long` search goes on: an overloaded service may
 * end its work long after a gateway has given up.
 */
export async function lookFor<Found>(
  look: () => Promise<Maybe<Found>>,
  search: Search,
  isAwaited = () => true,
  onSlow?: () => () => void,
) {
  const isLong = search === 'long'
  const end = performance.now() + (isLong ? searchTime : quietTime)
  let endWait: (() => void) | undefined
  const timer = setTimeout(() => {
    endWait = onSlow?.()
  }, quietTime)
  let seen: { found?: Found; error?: ErrorLike } = await askOnce(look, lookPatience[search])
  const goesOn = () => !seen.found && (isLong || seen.error) && performance.now() < end && isAwaited()
  for (let pause = 1000; goesOn(); pause += 1000) {
    await nextChance(pause)
    seen = await askOnce(look, lookPatience[search])
  }
  clearTimeout(timer)
  endWait?.()
  return seen
}
