import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { ConsoleItemOrdersDocument } from './ConsoleItemOrders.generated'

export const useConsoleItemOrders = createPageHook(() => {
  const orders = usePagedList({
    query: ConsoleItemOrdersDocument,
    variables: {},
    list: (data) => data.organizationArtistItemOrders,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { orders }, actions: {} }
})
