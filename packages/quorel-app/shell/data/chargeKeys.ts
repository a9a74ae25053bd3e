import { canonicalStringify } from '@apollo/client/utilities'

export const newIdempotencyKey = () => crypto.randomUUID()

const unanswered = new Map<string, string>()

/** The key of a charge. It stays the same for the same charge until the service has answered. */
export function chargeKey(operation: string, variables: unknown) {
  const charge = canonicalStringify([operation, variables])
  const key = unanswered.get(charge) ?? newIdempotencyKey()
  unanswered.set(charge, key)
  return { key, answered: () => unanswered.delete(charge) }
}

export const forgetChargeKeys = () => unanswered.clear()
