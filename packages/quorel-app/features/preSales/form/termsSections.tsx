import Typography from '@mui/material/Typography'
import { useWatch } from 'react-hook-form'
import { OrderSection } from '#/components/orders/OrderSection'
import { Fact } from '#/components/sections/Facts'
import { formatAmount } from '#/shell/data/amounts'
import type { PaymentFeeLine } from '../fees'
import { type PaymentValues, useFormTexts } from './useApplicationForm'

export function UsageFeeSection({ paymentFees }: { paymentFees: readonly PaymentFeeLine[] }) {
  const { t } = useFormTexts()
  const isKonbini = useWatch<PaymentValues>({ name: 'paymentMethod' }) === 'konbini'
  const fees = paymentFees.filter(
    ({ feeType, per }) => (isKonbini || feeType !== 'konbini') && (per === 'order' || per === 'item'),
  )
  if (!fees.length) return null
  return (
    <OrderSection title={t('usageFee')}>
      <Fact label={t('commission')}>
        {fees.map(({ feeName, fee, per }, index) => (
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
