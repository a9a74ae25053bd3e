import { useState } from 'react'
import { UserCartTransactionOrderBoxFragmentDoc } from '#/api/fragments/store.generated'
import {
  ConsoleOrdersDocument,
  FetchNewConsoleOrdersDocument,
} from '#/api/operations/console-customers.generated'
import type { OrderBy } from '#/schema/types.generated'
import { usePagedList } from '#/shell/data/usePagedList'

/** The artist's orders for `OrderList`: all of them, or one customer's. */
export function useOrderList(userId?: string) {
  const [orderBy, setOrderBy] = useState<OrderBy>('desc')
  const newestFirst = { orderBy: 'desc', userId } as const
  const list = usePagedList({
    query: ConsoleOrdersDocument,
    variables: { orderBy, userId },
    list: (data) => data.artistUserCartTransactionOrders,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: {
      query: FetchNewConsoleOrdersDocument,
      variables: newestFirst,
      fields: [
        {
          fieldName: 'artistUserCartTransactionOrders',
          fragment: UserCartTransactionOrderBoxFragmentDoc,
          fragmentName: 'UserCartTransactionOrderBox',
          listArguments: newestFirst,
        },
      ],
    },
  })

  function onSort(chosen: OrderBy) {
    setOrderBy(chosen)
    list.reload({ orderBy: chosen, userId })
  }

  return { list, orderBy, onSort, userId }
}
