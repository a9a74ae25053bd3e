import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import type { TradeNegotiationStatus } from '#/schema/types.generated'
import { tradeStatuses } from './tradeStatuses'

interface TradeStatusBadgeProps {
  status?: TradeNegotiationStatus | null
  sx?: SxProps<Theme>
}

export function TradeStatusBadge({ status, sx }: TradeStatusBadgeProps) {
  const { t } = useTranslator('myTrade')
  const badge = status && tradeStatuses[status]?.badge
  if (!badge) return null
  const look = { minWidth: 72, borderRadius: '10px', typography: 'subtitle2' }
  return <Label sx={layerSx({ ...look, ...badge.colors }, sx)}>{t(badge.text)}</Label>
}
