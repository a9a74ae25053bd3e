import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { ItemOrdersDocument } from './ItemOrders.generated'

export const useItemOrders = createPageHook(() => {
  const isReturn = useIsReturn()
  const { items, paging } = usePagedList({
    query: ItemOrdersDocument,
    variables: {},
    list: (data) => data.userItemOrders,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: isReturn ? 'inPlace' : undefined,
  })
  return { state: { itemOrders: items, paging }, actions: {} }
})
