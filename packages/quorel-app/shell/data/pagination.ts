import type { FieldPolicy, FieldReadFunction } from '@apollo/client/cache'
import type { Reference, StoreObject } from '@apollo/client/utilities'
import { canonicalStringify } from '@apollo/client/utilities'

export interface StoredEdge {
  __typename?: string
  cursor?: string | null
  node?: Reference | StoreObject | null
}

interface PageInfo {
  hasNextPage?: boolean | null
  hasPreviousPage?: boolean | null
  startCursor?: string | null
  endCursor?: string | null
}

export interface StoredList {
  edges?: readonly StoredEdge[] | null
  pageInfo?: PageInfo | null
}

type Args = Record<string, unknown> | null

type ReadFilter = (
  edge: StoredEdge,
  args: Args,
  readField: Parameters<FieldReadFunction>[1]['readField'],
) => boolean

/** Where entries have no identity of their own: the field that tells them apart. */
const tellingFields: Record<string, string> = { TradeCandidate: 'tradeNegotiation', RankingUser: 'user' }

function referenceOf({ node }: StoredEdge) {
  const { __ref, __typename = '', ...content } = (node ?? {}) as Record<string, unknown>
  return __ref ?? (content[tellingFields[__typename as string] ?? ''] as Reference | null | undefined)?.__ref
}

/** Joins an answer to the stored list: the page behind `cursor` follows it, a first page replaces everything. */
export function mergePages(
  stored: StoredList | undefined,
  incoming: StoredList | null,
  cursor?: string | null,
) {
  // A service may have null for a list that has become empty, and for the page behind its end.
  if (!incoming) {
    if (!cursor || !stored) return null
    const isEnd = stored.pageInfo?.endCursor === cursor
    return isEnd ? { ...stored, pageInfo: { ...stored.pageInfo, hasNextPage: false } } : stored
  }
  const edges = (incoming.edges ?? []).map((edge) => ({ ...edge }))
  const pageInfo = { ...incoming.pageInfo }
  const [first, last] = [edges[0], edges[edges.length - 1]]
  if (first) pageInfo.startCursor ||= first.cursor
  if (last) pageInfo.endCursor ||= last.cursor
  if (first && pageInfo.startCursor) first.cursor = pageInfo.startCursor
  if (last && pageInfo.endCursor) last.cursor = pageInfo.endCursor

  const before = stored?.edges ?? []
  let kept: readonly StoredEdge[] = incoming.edges ? [] : before
  if (cursor) {
    const position = before.findIndex((edge) => edge.cursor === cursor)
    const isNext = stored?.pageInfo?.endCursor === cursor
    // The list has changed since this page was asked: joined on, it would leave a gap for good.
    if (stored && position < 0 && !isNext) return stored
    kept = position < 0 ? before : before.slice(0, position + 1)
  }

  // A page may repeat an entry, and a refresh longer than the stored list has brought some of the next pages already.
  const known = new Set(kept.map(referenceOf))
  const isNew = (edge: StoredEdge) => {
    const reference = referenceOf(edge)
    return !reference || (!known.has(reference) && !!known.add(reference))
  }
  const opening = kept.length ? stored?.pageInfo : pageInfo
  return {
    ...stored,
    ...incoming,
    edges: [...kept, ...edges.filter(isNew)],
    pageInfo: {
      ...stored?.pageInfo,
      ...pageInfo,
      hasPreviousPage: opening?.hasPreviousPage ?? false,
      startCursor: opening?.startCursor ?? '',
      hasNextPage: pageInfo.hasNextPage ?? stored?.pageInfo?.hasNextPage ?? true,
      endCursor: pageInfo.endCursor ?? stored?.pageInfo?.endCursor ?? '',
    },
  }
}

const pagesOf = ({ edges, pageInfo }: StoredList) => ({ edges, pageInfo })

/** Among the variables of a write: its answer was asked for one list's next page, so the others stay as they are. */
export const furtherPage = { isFurtherPage: true }

/** Among the variables of a screen that shows only the beginning of lists: what is stored behind it stays. */
export const overview = { isOverview: true }

export function renewStart(stored: StoredList, incoming: StoredList | null) {
  const fresh = mergePages(stored, incoming)
  const shown = fresh?.edges ?? []
  const last = incoming?.pageInfo?.hasNextPage && shown.at(-1)
  if (!last) return fresh
  const before = stored.edges ?? []
  const place = before.findIndex((edge) => referenceOf(edge) === referenceOf(last))
  const known = new Set(shown.map(referenceOf))
  const rest = before.slice(place + 1).filter((edge) => !known.has(referenceOf(edge)))
  if (place < 0 || !rest.length) return fresh
  const { hasNextPage, endCursor } = stored.pageInfo ?? {}
  return { ...fresh, edges: [...shown, ...rest], pageInfo: { ...fresh?.pageInfo, hasNextPage, endCursor } }
}

/** An empty filter asks for the same list as none. */
function withoutBlanks(filter: unknown) {
  const given = Object.entries(filter ?? {}).filter(([, value]) => (value ?? '') !== '')
  return given.length ? Object.fromEntries(given) : undefined
}

const keyOf = (names: readonly string[], args: Args) =>
  canonicalStringify({
    ...Object.fromEntries(
      names.map((name) => [name, name === 'filters' ? withoutBlanks(args?.[name]) : args?.[name]]),
    ),
    // A list of one entry only tells whether there is any, and must not replace the whole list.
    ...((args?.pageInput as { limit?: number } | undefined)?.limit === 1 && { pageInput: 'first' }),
  })

/** The rule of one paged list: calls that agree in `keyArguments` share one stored list. */
export function pageInputPagination(
  keyArguments: readonly string[],
  filter?: ReadFilter,
): FieldPolicy<StoredList | null> {
  return {
    keyArgs: keyArguments.length ? (args) => keyOf(keyArguments, args) : false,
    merge(stored, incoming, { args, variables }) {
      const cursor = args?.pageInput?.cursor
      if (stored?.edges && variables?.isFurtherPage && !cursor)
        return { ...stored, ...incoming, ...pagesOf(stored) }
      // Of the lists of an answer it names the one that is there as a whole.
      if (cursor === '') return mergePages(stored ?? undefined, incoming)
      if (stored && variables?.isOverview && !cursor) return renewStart(stored, incoming)
      return mergePages(stored ?? undefined, incoming, cursor)
    },
    read(stored, { args, canRead, readField }) {
      if (!stored) return stored
      const all = stored.edges ?? []
      const edges = all.filter((edge) => canRead(edge.node) && (!filter || filter(edge, args, readField)))
      return {
        ...stored,
        // The same list object lets the cache reuse what it has read before.
        edges: edges.length === all.length ? all : edges,
        pageInfo: {
          ...stored.pageInfo,
          startCursor: stored.pageInfo?.startCursor || edges.find((edge) => edge.cursor)?.cursor || '',
          endCursor: stored.pageInfo?.endCursor || edges.findLast((edge) => edge.cursor)?.cursor || '',
        },
      }
    },
  }
}

/** The arguments that a stored field's key was made of, or nothing for a bare field name. */
export function parseStoreFieldArgs(storeFieldName: string): Record<string, unknown> | undefined {
  const [, keyed, complete] = storeFieldName.match(/^\w+(?::(.*)|\((.*)\))$/s) ?? []
  try {
    const { pageInput, ...args } = JSON.parse(keyed ?? complete ?? '')
    return args
  } catch {
    return undefined
  }
}
