import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { TradeMessageItem, TradeMessageSkeleton } from './TradeMessageItem'
import { TradeBoxSkeleton, TradeNegotiationBox } from './TradeNegotiationBox'
import type { useTradeDetail } from './useTradeDetail'

type Namespace = 'myTradeDetail' | 'userTradeDetail'
type TradeDetail = ReturnType<typeof useTradeDetail>['detail']

interface TradeDetailViewProps {
  detail: TradeDetail
  namespace: Namespace
  title: string
  /** How many messages the placeholder has. */
  placeholders: number
  /** What a party can do: a row under the messages, and the bar at the foot once the trade is known. */
  actions?: { row: ReactNode; bar?: ReactNode }
}

export function TradeDetailView({ detail, namespace, title, placeholders, actions }: TradeDetailViewProps) {
  const placeholder = (
    <>
      <TradeBoxSkeleton />
      <Repeated times={placeholders} spacing={0}>
        <TradeMessageSkeleton />
      </Repeated>
    </>
  )
  return (
    <BaseLayout
      header={{ back: true, type: 'modal', title, defaultBackPage: detail.backPage }}
      customNavigation={actions?.bar}
    >
      <PageMeta />
      {detail.status === 'in_progress' && (
        <TradeDeadlineNotice namespace={namespace} trade={detail.trade.data} />
      )}
      <PageState of={detail.trade} placeholder={placeholder}>
        {(trade) => (
          <>
            <TradeNegotiationBox trade={trade} myUserId={detail.myUserId} />
            <InfiniteList
              nodes={detail.messages.map((message) => (
                <TradeMessageItem key={message.id} message={message} />
              ))}
              componentProps={{ spacing: 0 }}
              {...detail.paging}
            />
          </>
        )}
      </PageState>
      {actions?.row}
    </BaseLayout>
  )
}

type DeadlineProps = Pick<TradeDetailViewProps, 'namespace'> & { trade: TradeDetail['trade']['data'] }

function TradeDeadlineNotice({ namespace, trade }: DeadlineProps) {
  const { t } = useTranslator(namespace)
  return (
    <Box sx={{ px: 5, py: 3, bgcolor: 'grey.50', textAlign: 'center' }}>
      <Typography variant="caption" component="p" color="textSecondary">
        {t('tradeAlert')}
      </Typography>
      <Typography variant="subtitle1" component="p">
        {trade ? (
          t('appDeadline', { expiredAt: trade.formattedExpiredAt ?? '' })
        ) : (
          <Skeleton width={180} sx={{ mx: 'auto' }} />
        )}
      </Typography>
    </Box>
  )
}
