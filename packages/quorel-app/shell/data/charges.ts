import { canonicalStringify } from '@apollo/client/utilities'
import { generateRandomHashId } from '#/shell/services/transactionId'

// What is known of charges lives here, since it must outlast the screen that sent them.

/** A page on plain http has no `crypto.randomUUID`. */
export const newIdempotencyKey = () => generateRandomHashId()

export interface Charge {
  operation: string
  variables: unknown
  /** The page on which it was asked for. */
  pathname: string
}

const unanswered = new Map<string, string>()
const running = new Map<string, Charge>()
const listeners = new Set<() => void>()

const nameOf = ({ operation, variables }: Charge) => canonicalStringify([operation, variables])

function notify() {
  for (const listener of listeners) listener()
}

export function subscribeToCharges(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const isChargeRunning = (operation: string, pathname: string) =>
  [...running.values()].some((charge) => charge.operation === operation && charge.pathname === pathname)

/** Gives the function that ends it; nothing while the same charge, or another of its page's, is running. */
export function beginCharge(charge: Charge) {
  const name = nameOf(charge)
  if (running.has(name) || isChargeRunning(charge.operation, charge.pathname)) return undefined
  running.set(name, charge)
  notify()
  return () => {
    if (running.get(name) === charge) running.delete(name)
    notify()
  }
}

/** The key of a charge. It stays the same for the same charge until the service has answered. */
export function chargeKey(charge: Charge) {
  const name = nameOf(charge)
  const isRepeated = unanswered.has(name)
  const key = unanswered.get(name) ?? newIdempotencyKey()
  unanswered.set(name, key)
  return { key, isRepeated, answered: () => unanswered.delete(name) }
}

export function forgetCharges() {
  unanswered.clear()
  running.clear()
  notify()
}
