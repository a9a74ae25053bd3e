import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type Connection, type ItemOf, itemsOf } from './connection'
import { type RefreshTwin, useFetchNewOnRemount } from './refreshOnReturn'

export interface PagedListOptions<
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
  /** The twin that shows what is new when the screen is entered again; `shared` when another list has it. */
  refresh?: RefreshTwin<TwinData, TwinVariables> | 'shared'
  /** Drops rows on the device; further pages are asked until enough are left. */
  keep?: (item: ItemOf<NoInfer<Node>>) => boolean
  /** Runs for each new answer, pages and refreshes included. */
  onCompleted?: (data: NoInfer<Data>) => void
  skip?: boolean
}

const enoughRows = 10

/**
 * Everything a list screen needs: draw `items` with `InfiniteList` and hand it `loading`, `hasNextPage` and
 * `fetchMore`. `data` holds the rest of the answer; `failed` means that there is nothing to show but `error`.
 */
export function usePagedList<
  Data,
  Variables extends OperationVariables,
  Node,
  TwinData = unknown,
  TwinVariables extends OperationVariables = OperationVariables,
>(options: PagedListOptions<Data, Variables, Node, TwinData, TwinVariables>) {
  const { query, variables, list, nextPage, refresh, keep, onCompleted, skip } = options
  // A list with a twin keeps its pages on return; asking its first page again would drop the others.
  const policy = refresh ? 'cache-first' : 'cache-and-network'
  const { client, data, loading, error, observable, refetch } = useQuery(
    query as TypedDocumentNode<Data, OperationVariables>,
    { variables, skip, fetchPolicy: policy, nextFetchPolicy: policy, notifyOnNetworkStatusChange: true },
  )
  const [wasStored] = useState(() => !!data)
  useFetchNewOnRemount(refresh === 'shared' ? undefined : refresh, wasStored)

  const complete = useEffectEvent(() => data && onCompleted?.(data as Data))
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells of every new answer
  useEffect(() => void complete(), [data])

  const running = useRef<Promise<void>>(undefined)
  const select = (answer: unknown) => {
    const connection = answer ? list(answer as Data) : undefined
    const items: ItemOf<Node>[] = itemsOf<Node>(connection)
    return { connection, items: keep ? items.filter(keep) : items }
  }
  const { connection, items } = select(data)

  async function fetchPages() {
    const asked = observable.variables
    // The cache is ahead of the drawing when pages follow each other quickly.
    const present = () => select(client.readQuery({ query, variables }) ?? data)
    let page = present()
    const wanted = keep ? page.items.length + enoughRows : 0
    do {
      const { hasNextPage, endCursor } = page.connection?.pageInfo ?? {}
      if (!hasNextPage || !endCursor) return
      await observable.fetchMore({ variables: { ...variables, ...nextPage(endCursor) } })
      if (observable.variables !== asked) return
      page = present()
      const next = page.connection?.pageInfo
      // Asked again, the service would answer the same for ever.
      if (next?.hasNextPage && next.endCursor === endCursor) throw new Error('The list does not go on')
    } while (page.items.length < wanted)
  }

  /** One request at a time; rejects when it fails. */
  function fetchMore() {
    running.current ??= fetchPages().finally(() => {
      running.current = undefined
    })
    return running.current
  }

  return {
    data: data as Data | undefined,
    items,
    loading,
    failed: !!error && !data,
    error,
    hasNextPage: !!connection?.pageInfo?.hasNextPage && !!connection.pageInfo.endCursor,
    fetchMore,
    retry: async () => {
      await refetch().catch(() => {})
    },
  }
}
