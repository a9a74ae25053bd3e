import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { ItemOrdersDocument } from './ItemOrders.generated'

export const useItemOrders = createPageHook(() => {
  const { items, paging } = usePagedList({
    query: ItemOrdersDocument,
    variables: {},
    list: (data) => data.userItemOrders,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { itemOrders: items, paging }, actions: {} }
})
