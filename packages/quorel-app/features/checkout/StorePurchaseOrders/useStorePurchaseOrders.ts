/*
 * Loads the store orders in pages of 20 and hands the rows and the paging state to the template.
 */
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { StorePurchaseOrdersDocument } from './StorePurchaseOrders.generated'

export const useStorePurchaseOrders = createPageHook(() => {
  const { items, paging } = usePagedList({
    query: StorePurchaseOrdersDocument,
    variables: { pageInput: { limit: 20 } },
    list: (data) => data.userCartTransactionOrders,
    // Repeats the limit beside the cursor, so that later pages ask for as many as the first.
    nextPage: (cursor) => ({ pageInput: { limit: 20, cursor } }),
    refresh: 'inPlace',
  })
  return { state: { purchaseHistories: items, paging }, actions: {} }
})
