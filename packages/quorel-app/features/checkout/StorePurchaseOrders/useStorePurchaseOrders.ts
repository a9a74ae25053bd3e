import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { StorePurchaseOrdersDocument } from './StorePurchaseOrders.generated'

export const useStorePurchaseOrders = createPageHook(() => {
  const isReturn = useIsReturn()
  const { items, paging } = usePagedList({
    query: StorePurchaseOrdersDocument,
    variables: { pageInput: { limit: 20 } },
    list: (data) => data.userCartTransactionOrders,
    nextPage: (cursor) => ({ pageInput: { limit: 20, cursor } }),
    refresh: isReturn ? 'inPlace' : undefined,
  })
  return { state: { purchaseHistories: items, paging }, actions: {} }
})
