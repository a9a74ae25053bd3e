import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { EventPreSaleBoxFragment } from '#/api/fragments/pre-sales.generated'
import { Label } from '#/components/chips/Label'
import { PreSaleStatusChip } from '#/components/preSales/PreSaleStatusChip'
import { preSalePath, preSalePeriod } from '#/components/preSales/preSaleCards'
import { useTranslator } from '#/i18n/useTranslator'

const row = { gap: 1, alignItems: 'center' }

export function EventPreSaleCard({ preSale }: { preSale: EventPreSaleBoxFragment }) {
  const { t } = useTranslator('eventDetail')
  const { title, type, isPremium, items, preSaleStatus: status } = preSale
  const isResold = type !== PreSaleType.Lottery && items?.some((item) => item.isResaleAvailable)
  const period = preSalePeriod(preSale)
  return (
    <Card elevation={0} sx={{ borderRadius: 2, bgcolor: 'grey.50' }}>
      <CardActionArea href={preSalePath(preSale)}>
        <Stack spacing={2} sx={{ p: 4 }}>
          {isPremium && (
            <Stack direction="row" sx={row}>
              <Icons.MembersOnly color="primary" fontSize="small" />
              <Typography variant="subtitle2" component="span" color="primary">
                {t('isPremium')}
              </Typography>
            </Stack>
          )}
          <Typography variant="h5" component="span" sx={{ overflowWrap: 'anywhere' }}>
            {title}
          </Typography>
          <Stack direction="row" sx={row}>
            {type && (
              <Label sx={{ border: 1, borderColor: 'grey.200', bgcolor: 'background.default' }}>
                {t(type)}
              </Label>
            )}
            <PreSaleStatusChip namespace="eventDetail" status={status} />
            {isResold && (
              <Typography variant="subtitle2" component="span" color="primary" sx={{ ml: 'auto' }}>
                {t('resaleAvailable')}
              </Typography>
            )}
          </Stack>
        </Stack>
        <Typography variant="caption" component="p" sx={{ px: 4, py: 2, fontSize: 10, bgcolor: 'grey.100' }}>
          {t(period.label)}
          {period.times}
        </Typography>
      </CardActionArea>
    </Card>
  )
}
