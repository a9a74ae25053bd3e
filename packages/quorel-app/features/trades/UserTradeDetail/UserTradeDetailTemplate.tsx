import type { ViewProps } from '#/components/page'
import { tradeStatuses } from '#/components/trades/tradeStatuses'
import { useTranslator } from '#/i18n/useTranslator'
import { TradeDetailView } from '../TradeDetailView'
import type { useUserTradeDetail } from './useUserTradeDetail'

export function UserTradeDetailTemplate({ state }: ViewProps<typeof useUserTradeDetail>) {
  const { t } = useTranslator('userTradeDetail')
  const look = state.status && tradeStatuses[state.status]
  return (
    <TradeDetailView
      detail={state}
      namespace="userTradeDetail"
      title={look ? t(look.title) : ''}
      placeholders={3}
    />
  )
}
