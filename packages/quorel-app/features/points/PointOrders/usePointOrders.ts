import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { PrepaidPointOrdersDocument } from './PointOrders.generated'

export const usePointOrders = createPageHook(() => {
  const { items, paging } = usePagedList({
    query: PrepaidPointOrdersDocument,
    variables: { pageInput: { limit: 20 } },
    list: (data) => data.prepaidPointTransactions,
    nextPage: (cursor) => ({ pageInput: { limit: 20, cursor } }),
    refresh: 'inPlace',
  })
  return { state: { prepaidPointTransactions: items, paging }, actions: {} }
})
