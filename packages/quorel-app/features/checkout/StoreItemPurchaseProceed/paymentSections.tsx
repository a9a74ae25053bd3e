import Divider from '@mui/material/Divider'
import FormControlLabel from '@mui/material/FormControlLabel'
import Radio from '@mui/material/Radio'
import RadioGroup from '@mui/material/RadioGroup'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Caption, TextLink } from 'quorel-ui'
import { Fragment, useState } from 'react'
import { useFormState } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import { OrderSection } from '#/components/orders/OrderSection'
import { PaymentInfoView } from '#/components/orders/PaymentInfoView'
import { CardBrand } from '#/components/payment/CardBrand'
import { useChosenWay } from '#/components/payment/paymentFields'
import { WayDetails } from '#/components/payment/WayDetails'
import { feeOf, type WayToPay, waysToPay } from '#/components/payment/waysToPay'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { routes } from '#/shell/navigation/routes'
import type { Checkout } from '../readCheckout'

const namespace = 'storeItemPurchaseProceed'

export function PointPaymentSection(points: { balance: number; total: number }) {
  const { t } = useTranslator(namespace)
  const [isCharging, setCharging] = useState(false)
  const missing = waysToPay.prepaid_point.missing(points)
  return (
    <PaymentInfoView namespace={namespace} way="prepaid_point" balance={points.balance}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        {missing && (
          <Typography variant="body2" color="error">
            {t(missing)}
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

export function PaymentMethodSection({ checkout }: { checkout: Checkout }) {
  const { t } = useTranslator(namespace)
  const { chosen, choose } = useChosenWay(checkout.user?.fullName ?? '')
  const { terms, asksName } = waysToPay[chosen]
  const details = (way: WayToPay) =>
    way === 'credit_card' ? (
      <CardSummary paymentSource={checkout.paymentSource} />
    ) : (
      <WayDetails
        namespace={namespace}
        way={way}
        payer={checkout}
        fee={waysToPay[way].fee && formatAmount(feeOf(way, checkout.cart.checkoutFees)?.fee ?? 0)}
      />
    )
  return (
    <OrderSection title={t('paymentInfo')}>
      {checkout.ways.length > 1 ? (
        <RadioGroup
          aria-label={t('paymentInfo')}
          value={chosen}
          onChange={(_, way) => choose(way as WayToPay)}
          sx={{ gap: 3 }}
        >
          {checkout.ways.map((way, index) => (
            <Fragment key={way}>
              {index > 0 && <Divider />}
              <FormControlLabel
                value={way}
                control={<Radio color="primary" />}
                disableTypography
                label={<Stack sx={{ flex: 1, minWidth: 0 }}>{details(way)}</Stack>}
                sx={{ mr: 0, gap: 1 }}
              />
            </Fragment>
          ))}
        </RadioGroup>
      ) : (
        details(chosen)
      )}
      {terms && <Caption>{t(terms)}</Caption>}
      {asksName && <PayerNameInput />}
    </OrderSection>
  )
}

function CardSummary({ paymentSource }: Pick<Checkout, 'paymentSource'>) {
  const { t } = useTranslator(namespace)
  if (paymentSource)
    return (
      <CardBrand card={paymentSource} size="medium">
        {t('last4Digits', { number: paymentSource.last4 })}
      </CardBrand>
    )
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

function PayerNameInput() {
  const { t } = useTranslator(namespace)
  const { errors } = useFormState({ name: 'fullName' })
  return <TextInputField name="fullName" autoComplete="name" label={errors.fullName && t('error')} />
}
