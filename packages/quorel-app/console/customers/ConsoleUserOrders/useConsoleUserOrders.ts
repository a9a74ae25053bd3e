import { createPageHook } from '#/components/page'
import { useOrderList } from '#/console/shared/orders/useOrderList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export const useConsoleUserOrders = createPageHook(() => {
  const { userId = '' } = useRouteNavigation().router.query
  const { onSort, ...orders } = useOrderList(userId)
  return { state: { userId, orders }, actions: { onSort } }
})
