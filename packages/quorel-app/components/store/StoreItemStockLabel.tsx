import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SalesStatus } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'
import type { StoreItem } from './storeItem'

const lowStock = 9

export function StoreItemStockLabel({
  item,
  remainingNumber,
}: {
  item: StoreItem
  remainingNumber?: number
}) {
  const { t } = useTranslator('artistStore')
  const line = (text: string) => (
    <Typography variant="caption" component="span" color="textSecondary" sx={{ whiteSpace: 'nowrap' }}>
      {text}
    </Typography>
  )
  if (item.salesStatus === SalesStatus.Stopped) return line(t('stopped'))
  if (!item.issuedNumber || remainingNumber === undefined) return null
  if (remainingNumber <= 0) return line(t('soldout'))
  if (item.hideSalesNumber) return null
  return (
    <Stack direction="row" sx={{ flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 1 }}>
      {line(t('remaining'))}
      <Typography variant="caption" component="span" color="textSecondary" sx={{ whiteSpace: 'nowrap' }}>
        <Typography
          variant="inherit"
          component="span"
          color={remainingNumber <= lowStock ? 'error' : 'textPrimary'}
        >
          {remainingNumber}
        </Typography>
        /{item.issuedNumber}
      </Typography>
    </Stack>
  )
}
