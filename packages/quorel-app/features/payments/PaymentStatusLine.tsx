import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import type { PendingPurchase } from './pendingPurchase'

const chipStyles = {
  waiting_payment: { color: 'common.white', bgcolor: 'primary.main' },
  completed: { color: 'text.disabled', bgcolor: 'grey.50', borderColor: 'text.disabled' },
  failed: { color: 'text.secondary', bgcolor: 'grey.100' },
}

const chip = {
  flexShrink: 0,
  px: 2,
  lineHeight: '18px',
  border: '1px solid transparent',
  borderRadius: '2px',
}

function PaymentStatusChip({ status }: { status: keyof typeof chipStyles }) {
  const { t } = useTranslator('paymentStatuses')
  return (
    <Typography
      variant="subtitle2"
      component="span"
      sx={{ ...chip, ...(chipStyles[status] ?? chipStyles.failed) }}
    >
      {t(status)}
    </Typography>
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
        sx={{ color: status === 'waiting_payment' ? 'primary.main' : 'text.disabled' }}
      >
        {t('paymentDeadline')}：{formattedExpiredAt}
      </Typography>
    </Stack>
  )
}
