import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { OrderList } from '#/console/shared/orders/OrderList'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { useConsoleUserOrders } from './useConsoleUserOrders'

export function ConsoleUserOrdersTemplate({ state, onSort }: ViewProps<typeof useConsoleUserOrders>) {
  const { t } = useTranslator('consoleUserOrders')
  const back = generatePath(routes.ConsoleUserDetail, { userId: state.userId })
  return (
    <ConsolePage back={back} title={t('title')} margin>
      <OrderList {...state.orders} onSort={onSort} emptyMessage={t('ordersEmpty')} />
    </ConsolePage>
  )
}
