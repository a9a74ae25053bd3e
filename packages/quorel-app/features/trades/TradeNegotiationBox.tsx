import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Divider } from 'quorel-ui'
import { TradeSummary, type TradeSummaryProps, TradeSummarySkeleton } from '#/components/trades/TradeSummary'
import { useTranslator } from '#/i18n/useTranslator'

interface TradeNegotiationBoxProps extends Pick<TradeSummaryProps, 'trade' | 'myUserId'> {
  disableClick?: boolean
  /** Leaves out the waiting line too. */
  hiddenDivider?: boolean
}

export function TradeNegotiationBox({ disableClick, hiddenDivider, ...summary }: TradeNegotiationBoxProps) {
  const { t } = useTranslator('myTradeDetail')
  const { status, candidates } = summary.trade
  return (
    <Box sx={{ px: 5 }}>
      <Box sx={{ py: 4 }}>
        <TradeSummary {...summary} linksUsers={!disableClick} />
      </Box>
      {!hiddenDivider && status === 'in_progress' && (
        <Typography variant="subtitle1" component="p" color="textSecondary" align="center" sx={{ pb: 4 }}>
          {t('waitingForApproval', { displayName: candidates?.[0]?.user?.displayName ?? '' })}
        </Typography>
      )}
      {!hiddenDivider && <Divider />}
    </Box>
  )
}

export const TradeBoxSkeleton = () => (
  <Box sx={{ px: 5 }}>
    <Box sx={{ py: 4 }}>
      <TradeSummarySkeleton />
    </Box>
    <Divider />
  </Box>
)
