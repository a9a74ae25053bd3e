type PageInput = { limit?: number | null; cursor?: string | null } | null | undefined

const defaultLimit = 10

type Cursor = { ids: string[]; index: number; limit: number }

const namedEntries = 5

// A cursor names its entry and those before it: whichever come and go meanwhile, the next page follows the last that
// is still there.
const encode = (entries: { id?: string | null }[], index: number, limit: number) => {
  const ids = entries.slice(Math.max(0, index + 1 - namedEntries), index + 1).flatMap(({ id }) => id ?? [])
  return Buffer.from(JSON.stringify([ids, index, limit])).toString('base64url')
}

function decode(cursor: string): Cursor {
  try {
    const [ids, index, limit] = JSON.parse(Buffer.from(cursor, 'base64url').toString())
    return { ids: ids.map(String), index: Number(index) || 0, limit: Number(limit) || defaultLimit }
  } catch {
    return { ids: [], index: -1, limit: defaultLimit }
  }
}

function startBehind({ ids, index }: Cursor, list: { id?: string | null }[]) {
  const last = ids.findLast((name) => list.some(({ id }) => id === name))
  if (last !== undefined) return list.findIndex(({ id }) => id === last) + 1
  // All of them have been deleted, and the others have moved up.
  return Math.max(0, index + 1 - ids.length)
}

/** One page of a list. What `isShown` refuses is left out after the cut, so a page may be empty and have a next one. */
export function page<T extends { id?: string | null }>(
  list: T[],
  input?: PageInput,
  isShown: (entry: T) => boolean = () => true,
) {
  const cursor = decode(input?.cursor ?? '')
  const limit = Math.max(1, input?.limit ?? cursor.limit)
  const start = startBehind(cursor, list)
  const nodes = list.slice(start, start + limit)
  const edges = nodes.map((node, index) => ({ cursor: encode(list, start + index, limit), node }))
  const endCursor = edges.at(-1)?.cursor ?? null
  return {
    edges: edges.filter(({ node }) => isShown(node)),
    pageInfo: { hasNextPage: start + limit < list.length, endCursor, hits: list.length },
  }
}
