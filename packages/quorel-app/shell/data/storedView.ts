import type { FieldFunctionOptions } from '@apollo/client/cache'
import { isReference, type StoreObject } from '@apollo/client/utilities'

type Reader = Pick<FieldFunctionOptions, 'readField' | 'variables'>

// biome-ignore lint/suspicious/noExplicitAny: a stored value has the shape that the service gave it
export type Stored = any

// Numbers that the service counts for each variant of an item.
const keptByVariant = new Set(['isResaleAvailable', 'resaleOpenCount', 'resaleRaffleAppliedCount'])

const originals = new WeakMap<object, unknown>()

/** Shows a stored object like a plain one: references, lists and derived fields read as if they were inside. */
export function storedView(value: unknown, reader: Reader): Stored {
  if (Array.isArray(value)) return value.map((entry) => storedView(entry, reader))
  if (typeof value !== 'object' || value === null) return value
  const view = fieldsOf(value as StoreObject, reader)
  originals.set(view, value)
  return view
}

/** The object whose field is being read. */
export const ownerView = (reader: Reader) => fieldsOf(undefined, reader)

function fieldsOf(from: StoreObject | undefined, reader: Reader): object {
  const read = (fieldName: string, args?: Record<string, unknown>) =>
    reader.readField({ fieldName, ...(from && { from }), ...(args && { args }) })
  return new Proxy(
    {},
    {
      get(_, name) {
        if (typeof name !== 'string') return undefined
        const value = keptByVariant.has(name) ? read(name, { skuId: reader.variables?.skuId }) : undefined
        return storedView(value ?? read(name), reader)
      },
    },
  )
}

/** What the cache may store or return in place of views. */
export function original(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(original)
  if (typeof value !== 'object' || value === null || isReference(value)) return value
  if (originals.has(value)) return originals.get(value)
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, original(member)]))
}
