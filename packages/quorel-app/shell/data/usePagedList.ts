import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient, useQuery } from '@apollo/client/react'
import { canonicalStringify } from '@apollo/client/utilities'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { endOf } from '#/shell/device/endOf'
import { framePainted, pause } from '#/shell/device/stillness'
import { useLocation } from '#/shell/navigation/useRouteNavigation'
import { type Connection, type ItemOf, itemsOf } from './connection'
import { operationOf } from './documentFacts'
import { useStoredAhead } from './earlyQuery'
import { fewRows, newsOfRows } from './newsOfRows'
import { furtherPage } from './pagination'
import { newsOfTwin, type RefreshTwin, useFetchNewOnRemount } from './refreshOnReturn'
import { useAskAhead } from './useAskAhead'
import { useFailure } from './useLoaded'

interface PagedListOptions<
  Data,
  Variables extends OperationVariables,
  Node,
  TwinData,
  TwinVariables extends OperationVariables,
> {
  query: TypedDocumentNode<Data, Variables>
  variables: NoInfer<Variables>
  /** Where the answer holds the list. */
  list: (data: NoInfer<Data>) => Connection<Node> | null | undefined
  /** The variables that ask for the page behind a cursor. */
  nextPage: (cursor: string) => Partial<NoInfer<Variables>>
  /**
   * The stored rows stay on screen when it is entered again. A new visit brings all of them up to date. So does a step
   * back with `inPlace`; with a twin it asks only for what is new at the top. `shared`: another list has the twin.
   */
  refresh?: RefreshTwin<TwinData, TwinVariables> | 'shared' | 'inPlace'
  /** Drops rows on the device; further pages are asked until enough are left. */
  keep?: (item: NoInfer<ItemOf<Node>>) => boolean
  /** How many rows that `keep` leaves are enough for one step. */
  enoughRows?: number
  /** It scrolls in a box of its own: the page doesn't tell how far it is read. */
  inBox?: boolean
  /** Runs for each new answer, pages and refreshes included. */
  onCompleted?: (data: NoInfer<Data>) => void
  skip?: boolean
}

/** How a list was found. */
interface Entry {
  searched: string
  wasStored: boolean
  isReturn: boolean
}
/** One that another tab has taken the place of: chosen again, it is no return. */
const left: Entry = { searched: '', wasStored: false, isReturn: false }

/**
 * The lists that a visit has brought up to date, by its entry in the history. One that was left before the answer isn't
 * among them, and the step back to it begins anew.
 */
const renewed = new Set<string>()

/** Ends when other variables take the place of these, or when the screen is left. */
interface Search {
  signal: AbortSignal
  /** The further pages that are being fetched. */
  pages?: Promise<boolean>
}

/**
 * Everything a list screen needs: draw `items` with `InfiniteList` and hand it `{...paging}`.
 * `data` holds the rest of the answer; `failed` means that there is nothing to show but `error`.
 */
export function usePagedList<
  Data,
  Variables extends OperationVariables,
  Node,
  TwinData = unknown,
  TwinVariables extends OperationVariables = OperationVariables,
>(options: PagedListOptions<Data, Variables, Node, TwinData, TwinVariables>) {
  const {
    query,
    variables,
    list,
    nextPage,
    refresh,
    keep,
    enoughRows = 10,
    inBox,
    onCompleted,
    skip,
  } = options
  const client = useApolloClient()
  const isNew = useStoredAhead(query, variables)
  const searched = canonicalStringify(variables)
  const hasTwin = !!refresh && refresh !== 'inPlace'

  const [visit] = useState(useLocation().key)
  const place = `${visit} ${operationOf(query).name?.value} ${searched}`

  const countStored = (asked: Variables) => {
    const stored = client.readQuery({ query, variables: asked }, true)
    return stored ? itemsOf(list(stored)).length : undefined
  }
  function enter(): Entry {
    const count = isNew ? undefined : countStored(variables)
    // Whether an empty list is still empty is asked before it is said.
    const wasStored = count !== undefined && (hasTwin || count > 0)
    // A search that is chosen later begins anew, however often it was shown.
    return { searched, wasStored, isReturn: !entered && renewed.has(place) }
  }
  const [entered, setEntered] = useState<Entry>()
  const entry = skip ? entered && left : entered?.searched === searched ? entered : enter()
  if (entry !== entered) setEntered(entry)

  // The first page would take the place of all that are stored.
  const policy = hasTwin || (refresh && entry?.wasStored) ? 'cache-first' : 'cache-and-network'
  const { data, loading, error, refetch } = useQuery(query as TypedDocumentNode<Data, OperationVariables>, {
    variables,
    skip,
    fetchPolicy: isNew ? 'cache-first' : policy,
    initialFetchPolicy: policy,
    nextFetchPolicy: policy,
    notifyOnNetworkStatusChange: true,
  })
  useAskAhead(query, variables, loading && !data)
  const writeBesidePages = (asked: OperationVariables, answer: unknown, broadcast = true) =>
    client.writeQuery<unknown, OperationVariables>({
      query,
      variables: { ...asked, ...furtherPage },
      data: answer,
      broadcast,
    })

  const isOld = !!refresh && !!entry?.wasStored
  useEffect(() => {
    if (data && !isOld) renewed.add(place)
  }, [data, isOld, place])
  const news = () => {
    // The other list's answer has its first page.
    if (refresh === 'shared' && data && itemsOf(list(data as Data)).length <= fewRows) return undefined
    if (!entry?.isReturn || refresh === 'inPlace')
      return newsOfRows(client, { query, variables, list, nextPage, inBox })
    return typeof refresh === 'object' ? newsOfTwin(client, refresh) : undefined
  }
  useFetchNewOnRemount(news(), isOld ? place : undefined, () => renewed.add(place))

  const complete = useEffectEvent(() => data && onCompleted?.(data as Data))
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells of every new answer
  useEffect(() => void complete(), [data])

  const select = (answer: unknown) => {
    const connection = answer ? list(answer as Data) : undefined
    const items: ItemOf<Node>[] = itemsOf<Node>(connection)
    return { connection, items: keep ? items.filter(keep) : items }
  }
  const { connection, items: found } = select(data)

  const failure = useFailure({ data, error, loading, variables })
  const failed = !!failure
  // A list that could not be fetched isn't empty: its first page is still to come.
  const [isOwed, setOwed] = useState(false)
  if (isOwed ? data : failed) setOwed(!isOwed)

  const hasNextPage = isOwed || (!!connection?.pageInfo?.hasNextPage && !!connection.pageInfo.endCursor)

  // Fetched anew, the first page may leave few rows or none: those that were there stay until there are enough again.
  const [full, setFull] = useState({ searched, data, items: found })
  const isShort =
    !!keep &&
    hasNextPage &&
    !failed &&
    full.searched === searched &&
    found.length < Math.min(full.items.length, enoughRows)
  if (!isShort && (full.data !== data || full.searched !== searched))
    setFull({ searched, data, items: found })
  const items = isShort ? full.items.filter(keep) : found
  const refill = useEffectEvent(() =>
    fetchMore()
      .catch(() => {})
      .finally(() => setFull({ searched, data: undefined, items: [] })),
  )
  useEffect(() => void (isShort && refill()), [isShort])

  const [isFetchingMore, setFetchingMore] = useState(false)
  const search = useRef<Search>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another query or other variables are another search
  useLayoutEffect(() => {
    const controller = new AbortController()
    search.current = { signal: controller.signal }
    return () => {
      controller.abort()
      setFetchingMore(false)
    }
  }, [query, searched])

  async function fetchPages(signal: AbortSignal) {
    if (isOwed) {
      await refetch()
      return false
    }
    // The cache is ahead of the drawing when pages follow each other quickly.
    const read = () => select(client.readQuery({ query, variables }, true) ?? data)
    let page = read()
    const wanted = page.items.length + (keep ? enoughRows : 1)
    do {
      const { hasNextPage, endCursor } = page.connection?.pageInfo ?? {}
      if (!hasNextPage || !endCursor) return false
      const asked = { query, variables: { ...variables, ...nextPage(endCursor) } }
      const answer = await client.query<Data, OperationVariables>({ ...asked, fetchPolicy: 'no-cache' })
      // A late page of an earlier search would join the list of the present one.
      if (signal.aborted) return false
      // The user is scrolling: a page is stored, read and drawn in a frame each.
      writeBesidePages(asked.variables, answer.data, false)
      await framePainted()
      page = read()
      await framePainted()
      client.cache.batch({ update: () => {} })
      // The screen hears of it in a task of its own.
      await pause(0)
      const next = select(answer.data).connection?.pageInfo
      // Asked again, the service would answer the same for ever.
      if (next?.hasNextPage && next.endCursor === endCursor) throw new Error('The list does not go on')
    } while (page.items.length < wanted)
    return true
  }

  /** One request at a time; rejects when it fails. Tells whether it has brought rows. */
  async function fetchMore() {
    const present = search.current
    if (!present) return
    present.pages ??= fetchPages(present.signal).finally(() => {
      present.pages = undefined
      if (!present.signal.aborted) setFetchingMore(false)
    })
    // Rows that are there need not be drawn anew for that.
    if (!items.length) setFetchingMore(true)
    // Nobody waits for an earlier search.
    return Promise.race([present.pages, endOf(present.signal)])
  }

  const state = {
    loading: loading || isFetchingMore,
    hasNextPage,
  }
  return {
    ...state,
    paging: { ...state, error: failure, onFetchMore: fetchMore },
    data: data as Data | undefined,
    items,
    failed,
    error: failure ?? error,
    fetchMore,
    /**
     * Asks for the list that a filter is about to show, also if it is that which is shown. Another one that is stored is
     * brought up to date as it comes. A failure shows in `paging`.
     */
    reload(next: Variables) {
      if (canonicalStringify(next) !== entry?.searched && countStored(next) !== undefined) return
      client
        .query<Data, OperationVariables>({ query, variables: next, fetchPolicy: 'network-only' })
        .catch(() => {})
    },
    retry: async () => {
      await refetch().catch(() => {})
    },
  }
}
