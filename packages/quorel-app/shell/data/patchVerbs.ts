import type { Reference } from '@apollo/client'
import type { FieldFunctionOptions, FieldPolicy, ModifierDetails } from '@apollo/client/cache'
import { type DeepPartial, isReference } from '@apollo/client/utilities'
import type * as Types from '#/schema/types.generated'
import { reportError } from '#/shell/services/crashReporting'
import { parseStoreFieldArgs, type StoredEdge, type StoredList } from './pagination'
import { original, type Stored, storedView } from './storedView'

type ListArguments = Record<string, Stored>
export type Accepts = (listArguments: ListArguments) => boolean
type Found = object | null | undefined
/** An object, or what is true of the objects meant. */
type Match = Found | ((node: Stored, listArguments: ListArguments) => boolean)

export interface Patch {
  /** The mutation's arguments. */
  args: Record<string, Stored>
  root: DeepPartial<Types.Query>
  /** A stored object, to be read like a plain one. */
  find(type: string, id: unknown): Stored
  /** What may change of a stored object. Nothing is created: only fields that are stored already change. */
  edit(found: Found): StoredObject
  balance(next: (balance: number) => number): void
}

export type MutationPatch<Answer> = (answer: Answer, patch: Patch) => void

/** Whether a list's arguments leave room for an object of which these values are known. */
export const fits = (facts: Record<string, unknown>) => (listArguments: ListArguments) =>
  Object.entries(facts).every(([name, fact]) => {
    const wanted = listArguments[name] ?? undefined
    if (wanted === undefined || fact === undefined) return true
    return Array.isArray(wanted) ? wanted.includes(fact) : wanted === fact
  })

/** Whether both are the same stored object. */
export function isSameRecord(one: unknown, other: unknown) {
  const [a, b] = [original(one), original(other)]
  return isReference(a) && isReference(b) && a.__ref === b.__ref
}

/** The service may have null for a list without entries. */
const noEntries = {
  __typename: 'PageResult',
  pageInfo: { __typename: 'PageInfo', hasNextPage: false, endCursor: null },
}

type StoredObject = ReturnType<typeof storedObject>

function storedObject(id: string | undefined, { cache, variables }: FieldFunctionOptions) {
  function change(
    field: string,
    next: (value: Stored, listArguments: ListArguments, details: ModifierDetails) => unknown,
  ) {
    if (!id) return
    cache.modify({
      id,
      fields: {
        [field]: (value: unknown, details: ModifierDetails) =>
          original(next(value, parseStoreFieldArgs(details.storeFieldName) ?? {}, details)) as never,
      },
    })
  }

  const changeEdges = (
    field: string,
    next: (edges: readonly StoredEdge[]) => StoredEdge[],
    accepts: Accepts,
  ) =>
    change(field, (list: StoredList | null, listArguments) =>
      accepts(listArguments) ? { ...(list ?? noEntries), edges: next(list?.edges ?? []) } : list,
    )
  const everyList = () => true
  const newEdge = (node: Found) => ({ __typename: 'Edge', node: original(node) }) as StoredEdge
  const without = (edges: readonly StoredEdge[], node: Found) =>
    edges.filter((edge) => !isSameRecord(edge.node, node))

  return {
    change,
    set: (field: string, value: unknown) => change(field, () => value),
    count: (field: string, by: number) =>
      change(field, (count: number | null) => Math.max(0, (count ?? 0) + by)),
    prepend: (field: string, node: Found, accepts: Accepts = everyList) =>
      changeEdges(field, (edges) => [newEdge(node), ...without(edges, node)], accepts),
    append: (field: string, node: Found) =>
      changeEdges(field, (edges) => [...without(edges, node), newEdge(node)], everyList),
    removeEdge: (field: string, match: Match) =>
      change(field, (list: StoredList | null, listArguments, { readField }) => {
        if (!list?.edges) return list
        const isGone = (edge: StoredEdge) =>
          typeof match === 'function'
            ? edge.node && match(storedView(edge.node, { readField, variables }), listArguments)
            : isSameRecord(edge.node, match)
        return { ...list, edges: list.edges.filter((edge) => !isGone(edge)) }
      }),
    /** Removes the object from the cache and thereby from every list, or one field, so that it is asked for anew. */
    evict(fieldName?: string) {
      if (!id) return
      cache.evict({ id, fieldName })
      cache.gc()
    },
  }
}

/** Runs a patch when the answer of its mutation is written. */
export const patchPolicy = (patch: MutationPatch<Stored>): FieldPolicy => ({
  // Arguments would write personal data into the key.
  keyArgs: false,
  merge(stored, answer, options) {
    if (answer === null || answer === undefined) return answer
    // An answer that holds other objects comes here twice: first as its own fields, then as a reference.
    if (isReference(stored) && !isReference(answer)) return answer
    const { cache, canRead, toReference } = options
    const view = (value: unknown) => storedView(value, options)
    const root = view(toReference('ROOT_QUERY'))
    const find = (type: string, id: unknown) => {
      const key = id ? cache.identify({ __typename: type, id: String(id) }) : undefined
      const reference = key && toReference(key)
      return reference && canRead(reference) ? view(reference) : null
    }
    const edit = (found: Found) => {
      const target = original(found)
      return storedObject(isReference(target) ? (target as Reference).__ref : undefined, options)
    }
    function balance(next: (balance: number) => number) {
      const { prepaidPointBalance: purse } = root
      if (isReference(original(purse)))
        edit(purse).change('balance', (points: number | null) => next(points ?? 0))
      // The service has none of somebody who never had points.
      else
        edit(root).change('prepaidPointBalance', (stored: Types.PrepaidPointBalance | null) => ({
          __typename: 'PrepaidPointBalance',
          prepaidPointId: null,
          ...stored,
          balance: Math.max(0, next(stored?.balance ?? 0)),
        }))
    }
    try {
      patch(view(answer), { args: options.args ?? {}, root, find, edit, balance })
    } catch (error) {
      // The service has done its work: a mistake in here must not make that look like a failure.
      reportError(error, 'patchPolicy')
    }
    return answer
  },
})
