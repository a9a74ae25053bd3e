import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { TradeBoxFragment } from '#/api/fragments/trades.generated'
import { useLoginGate } from '#/components/login/loginGate'
import { TradeStatusBadge } from './TradeStatusBadge'
import { TradeSummary, type TradeSummaryProps, TradeSummarySkeleton } from './TradeSummary'

interface TradeBoxCardProps extends Pick<TradeSummaryProps, 'myUserId' | 'imgSize'> {
  trades: TradeBoxFragment
  href: string
  fullWidth?: boolean
}

// The badge stands across the upper edge.
const frame = (fullWidth?: boolean) => ({ position: 'relative', width: fullWidth ? 1 : 315, pt: '10px' })
const face = { display: 'block', p: 4, pt: 5, pb: 3, borderRadius: 2, bgcolor: 'grey.50' }

export function TradeBoxCard({ trades, href, fullWidth, ...summary }: TradeBoxCardProps) {
  const { handleLoginModal } = useLoginGate()
  return (
    <Box sx={frame(fullWidth)}>
      <TradeStatusBadge
        status={trades.status}
        sx={{ position: 'absolute', top: 0, left: 20, zIndex: 1, pointerEvents: 'none' }}
      />
      <ButtonBase href={href} onClick={handleLoginModal()} sx={face}>
        <TradeSummary trade={trades} {...summary} />
      </ButtonBase>
    </Box>
  )
}

export const TradeBoxCardSkeleton = ({
  fullWidth,
  imgSize = 'x-small',
}: Pick<TradeBoxCardProps, 'fullWidth' | 'imgSize'>) => (
  <Box sx={frame(fullWidth)}>
    <Box sx={face}>
      <TradeSummarySkeleton imgSize={imgSize} />
    </Box>
  </Box>
)
