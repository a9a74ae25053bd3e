type PageInput = { limit?: number | null; cursor?: string | null } | null | undefined

const defaultLimit = 10

// A cursor names the last entry and the page size, so that new entries at the head don't shift the next page.
const encode = (id: string, index: number, limit: number) =>
  Buffer.from(JSON.stringify([id, index, limit])).toString('base64url')

function decode(cursor: string): [string, number, number] {
  try {
    const [id, index, limit] = JSON.parse(Buffer.from(cursor, 'base64url').toString())
    return [String(id), Number(index) || 0, Number(limit) || defaultLimit]
  } catch {
    return ['', -1, defaultLimit]
  }
}

/** One page of a list. What `isShown` refuses is left out after the cut, so a page may be empty and have a next one. */
export function page<T extends { id?: string | null }>(
  list: T[],
  input?: PageInput,
  isShown: (entry: T) => boolean = () => true,
) {
  const [lastId, lastIndex, lastLimit] = input?.cursor ? decode(input.cursor) : ['', -1, defaultLimit]
  const limit = Math.max(1, input?.limit ?? lastLimit)
  const found = lastId ? list.findIndex(({ id }) => id === lastId) : -1
  // The last entry may have been deleted meanwhile: its place then holds the next one.
  const start = found >= 0 ? found + 1 : Math.max(lastIndex, 0)
  const nodes = list.slice(start, start + limit)
  const edges = nodes.map((node, index) => ({ cursor: encode(node.id ?? '', start + index, limit), node }))
  const endCursor = edges.at(-1)?.cursor ?? null
  return {
    edges: edges.filter(({ node }) => isShown(node)),
    pageInfo: { hasNextPage: start + limit < list.length, endCursor, hits: list.length },
  }
}
