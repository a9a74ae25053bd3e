import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { type Connection, itemsOf } from './connection'
import { furtherPage, overview } from './pagination'
import type { News } from './refreshOnReturn'
import { serviceFailure } from './serviceFailure'

interface StoredRows<Data, Variables extends OperationVariables> {
  query: TypedDocumentNode<Data, Variables>
  variables: Variables
  list: (data: Data) => Connection | null | undefined
  nextPage: (cursor: string) => object
  inBox?: boolean
}

/** So many come with any page, and so many at once. */
export const [fewRows, mostRows] = [10, 100]

const withLimit = (page: object, limit: number) =>
  Object.fromEntries(
    Object.entries(page).map(([name, input]) => [
      name,
      typeof input === 'object' ? { ...input, cursor: input.cursor || undefined, limit } : input,
    ]),
  )

const keyOf = (row: unknown) => (row as { id?: string } | undefined)?.id ?? row

/**
 * Asks for as many rows as are stored, and puts them in their place. Whoever reads on meanwhile keeps all that they have
 * come to. With nobody below the top a hundred are enough, and what lies behind them comes as it is scrolled to.
 */
export function newsOfRows<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  { query, variables, list, nextPage, inBox }: StoredRows<Data, Variables>,
): News {
  const rowsOf = (data: Data | null) => itemsOf(data && list(data))
  const rowsNow = () => rowsOf(client.readQuery({ query, variables }, true))
  async function ask(page?: object) {
    const asked = { ...variables, ...page }
    const { data } = await client.query({
      query,
      variables: asked,
      fetchPolicy: 'no-cache',
      // What an earlier visit has asked for may be older than what the user has done since.
      context: { queryDeduplication: false },
    })
    return data as Data
  }

  return {
    variables,
    untilAnswered: true,
    async ask() {
      const pages: { cursor: string; data: Data }[] = []
      const fresh: unknown[] = []
      function isCut() {
        const rows = rowsNow()
        const isRead = inBox || !!scrollY
        const wanted = isRead ? rows.length : Math.min(rows.length, mostRows)
        // What has moved to behind the last row may be what is being read.
        const last = keyOf(rows.at(-1))
        const isPushedOut = isRead && !fresh.some((row) => keyOf(row) === last)
        return fresh.length < wanted + (isPushedOut ? fewRows : 0)
      }
      let cursor: string | null | undefined = ''
      let asked: typeof cursor
      let givesMany = true
      let fewest = fewRows
      do {
        asked = cursor
        const page = nextPage(cursor)
        const usual = cursor ? page : undefined
        const limit = Math.min(Math.max(rowsNow().length - fresh.length, fewest), mostRows)
        const data: Data = await ask(givesMany ? withLimit(page, limit) : usual).catch((error) => {
          // Not every service gives so many at once.
          if (!givesMany || serviceFailure(error).unanswered) throw error
          givesMany = false
          return ask(usual)
        })
        pages.push({ cursor, data })
        fresh.push(...rowsOf(data))
        const { hasNextPage, endCursor } = list(data)?.pageInfo ?? {}
        cursor = hasNextPage ? endCursor : undefined
        // Where most are left out after the cut, it would take a request for each ten that are not shown.
        if (rowsOf(data).length < limit / 2) fewest = mostRows
        // Asked again, the service would answer the same for ever.
      } while (cursor && cursor !== asked && isCut())
      const write = ({ cursor, data }: (typeof pages)[number]) =>
        client.writeQuery<unknown, OperationVariables>({
          query,
          variables: { ...variables, ...(cursor ? furtherPage : overview), ...nextPage(cursor) },
          data,
          broadcast: false,
        })
      return () => client.cache.batch({ update: () => pages.forEach(write) })
    },
  }
}
