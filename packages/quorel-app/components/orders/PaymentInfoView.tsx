import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { PaymentDetailFragment } from '#/api/fragments/users.generated'
import { Money } from '#/components/billing/Money'
import { CardBrand } from '#/components/payment/CardBrand'
import { WayDetails } from '#/components/payment/WayDetails'
import type { WayToPay } from '#/components/payment/waysToPay'
import { AmountRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import type { OrderNamespace } from './CustomerInfoView'
import { OrderSection } from './OrderSection'

interface PaymentInfoViewProps {
  way: WayToPay
  paymentSource?: Pick<PaymentDetailFragment, 'brand' | 'last4'> | null
  balance?: number | null
  /** For somebody else's order. */
  hideBalance?: boolean
  showNote?: boolean
  namespace?: OrderNamespace
  /** Stands under the method. */
  children?: ReactNode
}

export function PaymentInfoView({
  way,
  paymentSource,
  balance,
  hideBalance,
  showNote,
  namespace = 'storePurchaseOrderDetail',
  children,
}: PaymentInfoViewProps) {
  const { t } = useTranslator(namespace)
  return (
    <OrderSection title={t('paymentInfo')}>
      <Stack sx={{ gap: 2 }}>
        {way === 'prepaid_point' ? (
          <>
            <Typography variant="subtitle1" component="p">
              {t('purchaseByPoint')}
            </Typography>
            {!hideBalance && (
              <AmountRow label={t('pointBalance')}>
                <Money amount={balance ?? 0} unit="points" />
              </AmountRow>
            )}
          </>
        ) : way === 'credit_card' && paymentSource ? (
          <CardBrand card={paymentSource} size="medium">
            {t('last4Digits', { number: paymentSource.last4 })}
          </CardBrand>
        ) : (
          <WayDetails namespace={namespace} way={way} hideNotes={!showNote} />
        )}
      </Stack>
      {children}
    </OrderSection>
  )
}
