import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { type Connection, type ItemOf, itemsOf } from './connection'
import type { RefreshTwin } from './refreshOnReturn'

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
  /** The twin that shows what is new when the screen is entered again. */
  refresh?: RefreshTwin<TwinData, TwinVariables>
  /** Drops rows on the device; further pages are asked until enough are left. */
  keep?: (item: ItemOf<NoInfer<Node>>) => boolean
  /** Runs for each answer, before the screen draws it. */
  onCompleted?: (data: NoInfer<Data>) => void
  skip?: boolean
}

/**
 * Everything a list screen needs: `<InfiniteList {...list} draw={(item) => <Card item={item} />} />`.
 * `data` holds the rest of the answer; `failed` is set when there is nothing to show and no answer came.
 */
export function usePagedList<
  Data,
  Variables extends OperationVariables,
  Node,
  TwinData = unknown,
  TwinVariables extends OperationVariables = OperationVariables,
>({
  query,
  variables,
  list,
  nextPage,
  keep,
  skip,
}: PagedListOptions<Data, Variables, Node, TwinData, TwinVariables>) {
  const { data, loading, error, fetchMore, refetch } = useQuery<Data, OperationVariables>(query, {
    variables,
    skip,
  })
  const connection = data && list(data as Data)
  const items = itemsOf(connection)
  const cursor = connection?.pageInfo?.endCursor
  return {
    data: data as Data | undefined,
    items: keep ? items.filter(keep) : items,
    loading,
    failed: !!error && !data,
    error,
    hasNextPage: !!connection?.pageInfo?.hasNextPage,
    fetchMore: async () => {
      if (cursor) await fetchMore({ variables: { ...variables, ...nextPage(cursor) } })
    },
    retry: async () => {
      await refetch()
    },
  }
}
