import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { PaymentDetailFragment } from '#/api/fragments/users.generated'
import { Money } from '#/components/billing/Money'
import { CardBrand } from '#/components/payment/CardBrand'
import { AmountRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import type { OrderNamespace } from './CustomerInfoView'
import type { PurchaseType } from './checkoutBill'
import { OrderSection } from './OrderSection'

interface PaymentInfoViewProps {
  purchaseType: PurchaseType
  paymentSource?: Pick<PaymentDetailFragment, 'brand' | 'last4'> | null
  balance?: number | null
  /** For somebody else's order. */
  hideBalance?: boolean
  /** Names the chains of convenience stores. */
  showNote?: boolean
  namespace?: OrderNamespace
  /** Stands under the method. */
  children?: ReactNode
}

export function PaymentInfoView({
  purchaseType,
  paymentSource,
  balance,
  hideBalance,
  showNote,
  namespace = 'storePurchaseOrderDetail',
  children,
}: PaymentInfoViewProps) {
  const { t } = useTranslator(namespace)
  const methods: Record<PurchaseType, ReactNode> = {
    konbini: (
      <>
        <Typography variant="body2">{t('convenienceStore')}</Typography>
        {showNote && (
          <Typography variant="caption" color="textSecondary">
            {t('convenienceStoreDesc')}
          </Typography>
        )}
      </>
    ),
    cash: paymentSource ? (
      <CardBrand card={paymentSource}>{t('last4Digits', { number: paymentSource.last4 })}</CardBrand>
    ) : (
      <Typography variant="body2">{t('creditCard')}</Typography>
    ),
    prepaid_point: (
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
    ),
  }
  return (
    <OrderSection title={t('paymentInfo')}>
      <Stack sx={{ gap: 2 }}>{methods[purchaseType]}</Stack>
      {children}
    </OrderSection>
  )
}
