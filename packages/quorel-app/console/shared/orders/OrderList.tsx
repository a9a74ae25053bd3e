import { SortMenu } from '#/components/menus/SortMenu'
import { OrderCardSkeleton } from '#/components/orders/skeletons'
import { useTranslator } from '#/i18n/useTranslator'
import { ConsoleList } from '../ConsoleList'
import { ConsoleOrderCard } from './ConsoleOrderCard'
import type { useOrderList } from './useOrderList'

type OrderListProps = ReturnType<typeof useOrderList> & { heading?: string; emptyMessage: string }

export function OrderList({ orderBy, onSort, userId, ...list }: OrderListProps) {
  const { t } = useTranslator('consoleOrders')
  const options = [
    { value: 'desc', label: t('newestOrderDate') },
    { value: 'asc', label: t('oldestOrderDate') },
  ] as const
  return (
    <ConsoleList
      {...list}
      action={<SortMenu options={options} value={orderBy} onChange={onSort} />}
      spacing={5}
      skeleton={<OrderCardSkeleton />}
      skeletonCount={2}
    >
      {(order) => <ConsoleOrderCard key={order.id} order={order} userId={userId} />}
    </ConsoleList>
  )
}
