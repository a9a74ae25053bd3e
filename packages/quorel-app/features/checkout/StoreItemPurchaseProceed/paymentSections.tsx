import Divider from '@mui/material/Divider'
import FormControlLabel from '@mui/material/FormControlLabel'
import Radio from '@mui/material/Radio'
import RadioGroup from '@mui/material/RadioGroup'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Caption, TextLink } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import { useFormState } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import type { PurchaseType } from '#/components/orders/checkoutBill'
import { OrderSection } from '#/components/orders/OrderSection'
import { PaymentInfoView } from '#/components/orders/PaymentInfoView'
import { CardBrand } from '#/components/payment/CardBrand'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { Checkout } from '../readCheckout'

export function PointPaymentSection({
  balance,
  hasEnoughPoint,
}: {
  balance: number
  hasEnoughPoint: boolean
}) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const [isCharging, setCharging] = useState(false)
  return (
    <PaymentInfoView namespace="storeItemPurchaseProceed" purchaseType="prepaid_point" balance={balance}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        {!hasEnoughPoint && (
          <Typography variant="body2" color="error">
            {t('noEnoughPointContent')}
          </Typography>
        )}
        <Button size="small" onClick={() => setCharging(true)} sx={{ ml: 'auto', flexShrink: 0 }}>
          {t('charge')}
        </Button>
      </Stack>
      <PrepaidPointChargeSheet
        open={isCharging}
        onClose={() => setCharging(false)}
        pageName="StoreItemPurchaseProceed"
        purchasePageName="artistStoreItemDetail"
      />
    </PaymentInfoView>
  )
}

interface PaymentMethodSectionProps {
  checkout: Checkout
  value: PurchaseType
  onChange: (type: PurchaseType) => void
}

export function PaymentMethodSection({ checkout, value, onChange }: PaymentMethodSectionProps) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const card = <CardSummary paymentSource={checkout.paymentSource} />
  const paymentFee = checkout.cart.checkoutFees?.konbini?.fee ?? 0
  return (
    <OrderSection title={t('paymentInfo')}>
      {checkout.purchaseTypes.includes('konbini') ? (
        <RadioGroup
          aria-label={t('paymentInfo')}
          value={value}
          onChange={(_, type) => onChange(type as PurchaseType)}
          sx={{ gap: 3 }}
        >
          <Method value="cash">{card}</Method>
          <Divider />
          <Method value="konbini">
            <Typography variant="body2">
              {t('convenienceStore')} {t('convenienceStoreNote', { paymentFee })}
            </Typography>
            <Caption>{t('convenienceStoreDesc')}</Caption>
          </Method>
        </RadioGroup>
      ) : (
        card
      )}
      {value === 'konbini' && (
        <>
          <Caption>{t('storeItemNote')}</Caption>
          <KonbiniFullNameInput />
        </>
      )}
    </OrderSection>
  )
}

const Method = ({ value, children }: { value: PurchaseType; children: ReactNode }) => (
  <FormControlLabel
    value={value}
    control={<Radio color="primary" />}
    disableTypography
    label={<Stack sx={{ flex: 1, minWidth: 0 }}>{children}</Stack>}
    sx={{ mr: 0, gap: 1 }}
  />
)

function CardSummary({ paymentSource }: Pick<Checkout, 'paymentSource'>) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  if (paymentSource)
    return <CardBrand card={paymentSource}>{t('last4Digits', { number: paymentSource.last4 })}</CardBrand>
  return (
    <div>
      <Stack direction="row" sx={{ justifyContent: 'space-between', gap: 4 }}>
        <Typography variant="body2">{t('creditCard')}</Typography>
        <TextLink href={routes.PaymentMethodSetting} variant="subtitle1" color="primary">
          {t('register')}
        </TextLink>
      </Stack>
      <Typography variant="caption" color="error">
        {t('registerNote')}
      </Typography>
    </div>
  )
}

function KonbiniFullNameInput() {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const { errors } = useFormState({ name: 'fullName' })
  return <TextInputField name="fullName" autoComplete="name" label={errors.fullName && t('error')} />
}
