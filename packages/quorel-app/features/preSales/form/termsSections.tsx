import Typography from '@mui/material/Typography'
import { useWatch } from 'react-hook-form'
import { OrderSection } from '#/components/orders/OrderSection'
import type { PaymentValues } from '#/components/payment/paymentFields'
import { Fact } from '#/components/sections/Facts'
import { formatAmount } from '#/shell/data/amounts'
import { feeLinesOf, type TicketFees } from '../fees'
import { useFormTexts } from './useApplicationForm'

export function UsageFeeSection({ fees }: { fees: TicketFees | null | undefined }) {
  const { t } = useFormTexts()
  const way = useWatch<PaymentValues, 'way'>({ name: 'way' })
  const lines = feeLinesOf(way, fees).filter(({ per }) => per === 'order' || per === 'item')
  if (!lines.length) return null
  return (
    <OrderSection title={t('usageFee')}>
      <Fact label={t('commission')}>
        {lines.map(({ feeName, fee, per }, index) => (
          <Typography key={index} variant="body2">
            {feeName}: {t(per === 'order' ? 'feePerOrder' : 'feePerItem', { fee: formatAmount(fee) })}
          </Typography>
        ))}
      </Fact>
    </OrderSection>
  )
}

export function NotesSection({ note }: { note?: string | null }) {
  const { t } = useFormTexts()
  return (
    <OrderSection title={t('notes')}>
      <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
        {note}
      </Typography>
    </OrderSection>
  )
}
