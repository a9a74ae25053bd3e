import { useState } from 'react'
import { CollectionsSelectBoxFragmentDoc } from '#/api/fragments/collections.generated'
import { createPageHook } from '#/components/page'
import type { OrderBy } from '#/schema/types.generated'
import { usePagedList } from '#/shell/data/usePagedList'
import {
  ConsoleCollectionsDocument,
  FetchNewConsoleCollectionsDocument,
} from './ConsoleCollections.generated'

export const useConsoleCollections = createPageHook(() => {
  const [orderBy, setOrderBy] = useState<OrderBy>()
  const collections = usePagedList({
    query: ConsoleCollectionsDocument,
    variables: { orderBy },
    list: (data) => data.artistCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    // Only the service's own order, which every visit starts with: the others are asked anew when chosen.
    refresh: {
      query: FetchNewConsoleCollectionsDocument,
      variables: {},
      fields: [
        {
          fieldName: 'artistCollections',
          fragment: CollectionsSelectBoxFragmentDoc,
          fragmentName: 'CollectionsSelectBox',
          listArguments: {},
        },
      ],
    },
  })
  const order = orderBy ?? 'desc'

  function onSort(chosen: OrderBy) {
    if (chosen === order) return
    collections.reload({ orderBy: chosen })
    setOrderBy(chosen)
  }

  return { state: { collections, order }, actions: { onSort } }
})
