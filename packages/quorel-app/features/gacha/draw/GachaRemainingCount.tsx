import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import { isGachaStockCountHidden } from '#/shell/config/tenantTraits'
import { remainingColor, type Stock } from './drawRules'

export function GachaRemainingCount({ stock, disabled }: { stock: Stock; disabled: boolean }) {
  const { t } = useTranslator('gachaDetail')
  if (!stock.isLimited || isGachaStockCountHidden()) return null
  return (
    <Typography
      variant="overline"
      component="p"
      align="right"
      sx={{ color: remainingColor(stock, disabled), textTransform: 'none' }}
    >
      {t('remain')} {stock.remainingLimitedItemCount ?? 0} / {stock.totalLimitedItemCount ?? 0}{' '}
      {t('remainUnit')}
    </Typography>
  )
}
