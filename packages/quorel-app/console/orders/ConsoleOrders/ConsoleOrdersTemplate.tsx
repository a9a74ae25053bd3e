import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { OrderList } from '#/console/shared/orders/OrderList'
import { useTranslator } from '#/i18n/useTranslator'
import type { useConsoleOrders } from './useConsoleOrders'

export function ConsoleOrdersTemplate({ state, onSort }: ViewProps<typeof useConsoleOrders>) {
  const { t } = useTranslator('consoleOrders')
  return (
    <ConsolePage menu margin>
      <OrderList {...state} onSort={onSort} heading={t('orderManagement')} emptyMessage={t('ordersEmpty')} />
    </ConsolePage>
  )
}
