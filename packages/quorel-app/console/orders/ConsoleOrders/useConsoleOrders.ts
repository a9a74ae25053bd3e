import { createPageHook } from '#/components/page'
import { useOrderList } from '#/console/shared/orders/useOrderList'

export const useConsoleOrders = createPageHook(() => {
  const { onSort, ...state } = useOrderList()
  return { state, actions: { onSort } }
})
