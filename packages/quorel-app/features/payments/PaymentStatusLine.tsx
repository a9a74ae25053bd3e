import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import type { PendingPurchase } from './pendingPurchase'

const chipStyles = {
  waiting_payment: chipColors.primary,
  completed: chipColors.outlined,
  failed: chipColors.light,
}

function PaymentStatusChip({ status }: { status: keyof typeof chipStyles }) {
  const { t } = useTranslator('paymentStatuses')
  return (
    <Label sx={{ typography: 'subtitle2', ...(chipStyles[status] ?? chipStyles.failed) }}>{t(status)}</Label>
  )
}

/** The status of a payment, and its deadline. */
export function PaymentStatusLine({
  purchase: { status, formattedExpiredAt },
}: {
  purchase: PendingPurchase
}) {
  const { t } = useTranslator('paymentStatuses')
  return (
    <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', gap: 2 }}>
      {status && <PaymentStatusChip status={status} />}
      <Typography
        variant="subtitle2"
        component="p"
        sx={{ color: status === 'waiting_payment' ? 'primary.main' : 'text.hint' }}
      >
        {t('labelled', { label: t('paymentDeadline'), value: formattedExpiredAt })}
      </Typography>
    </Stack>
  )
}
