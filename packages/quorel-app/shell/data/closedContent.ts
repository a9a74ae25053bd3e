import type { ApolloCache, Reference } from '@apollo/client'
import type { FieldPolicy } from '@apollo/client/cache'

/** The service says of each post, gacha and pre-sale whether it is open: what was closed is asked for anew. */
export function forgetClosedContent(cache: ApolloCache) {
  const stored = cache.extract() as Record<string, { isAccessible?: boolean }>
  cache.batch({
    update() {
      for (const [id, { isAccessible }] of Object.entries(stored))
        if (isAccessible === false) cache.evict({ id, fieldName: 'isAccessible' })
    },
  })
}

/** A membership may begin without a step in here: with the money paid at a store, or on another device. */
export const heldMembership: FieldPolicy<Reference | null> = {
  merge(stored, held, { cache }) {
    // Once the answer is stored whole.
    if (stored === null && held) queueMicrotask(() => forgetClosedContent(cache))
    return held
  },
}
