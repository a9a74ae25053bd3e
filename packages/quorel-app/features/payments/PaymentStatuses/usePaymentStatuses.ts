import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { PaymentStatusesDocument } from './PaymentStatuses.generated'

const limit = 20

export const usePaymentStatuses = createPageHook(() => {
  const { items, paging } = usePagedList({
    query: PaymentStatusesDocument,
    variables: { pageInput: { limit } },
    list: (data) => data.pendingPurchaseItems,
    nextPage: (cursor) => ({ pageInput: { limit, cursor } }),
    refresh: 'inPlace',
  })
  return { state: { pendingPurchaseItems: items, paging }, actions: {} }
})
