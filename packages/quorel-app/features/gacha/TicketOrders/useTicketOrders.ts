import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { TicketOrdersDocument } from './TicketOrders.generated'

export const useTicketOrders = createPageHook(() => {
  const { items, paging } = usePagedList({
    query: TicketOrdersDocument,
    variables: {},
    list: (data) => data.gachaTicketOrders,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { gachaTicketOrders: items, paging }, actions: {} }
})
