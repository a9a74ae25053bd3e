import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import type { Gacha } from './useGachaDraw'

export function GachaDates({ gacha: { formattedEndAt, deliveryDateText } }: { gacha: Gacha }) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Typography variant="caption" component="div" color="textSecondary">
      {formattedEndAt && <div>{t('gachaEndAt', { date: formattedEndAt })}</div>}
      {deliveryDateText && <div>{t('gachaDeliveryDateText', { date: deliveryDateText })}</div>}
    </Typography>
  )
}
