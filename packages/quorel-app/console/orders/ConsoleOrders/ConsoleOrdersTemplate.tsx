import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { OrderList } from '../OrderList'
import type { useConsoleOrders } from './useConsoleOrders'

export function ConsoleOrdersTemplate({ state, onSort }: ViewProps<typeof useConsoleOrders>) {
  const { t } = useTranslator('consoleOrders')
  return (
    <ConsolePage menu margin>
      <OrderList {...state} onSort={onSort} heading={t('orderManagement')} emptyMessage={t('ordersEmpty')} />
    </ConsolePage>
  )
}
