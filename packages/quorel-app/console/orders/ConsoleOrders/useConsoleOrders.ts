import { createPageHook } from '#/components/page'
import { useOrderList } from '../useOrderList'

export const useConsoleOrders = createPageHook(() => {
  const { onSort, ...state } = useOrderList()
  return { state, actions: { onSort } }
})
