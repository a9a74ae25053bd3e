import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Radio from '@mui/material/Radio'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Caption } from 'quorel-ui'
import type { MouseEventHandler, ReactNode } from 'react'
import { useFormContext, useWatch } from 'react-hook-form'
import { useFormFrame } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { useLoginGate } from '#/components/login/loginGate'
import { OrderSection } from '#/components/orders/OrderSection'
import { CardOnFile, type CardOnFileProps } from '#/components/payment/CardOnFile'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { PaymentFeeLine } from '../fees'
import { type PaymentValues, useFormTexts } from './useApplicationForm'

type Method = PaymentValues['paymentMethod']

export interface PaymentSectionProps {
  methods: readonly Method[]
  card: CardOnFileProps['card']
  cardNote?: string
  paymentFees: readonly PaymentFeeLine[]
  /** The stored name, which the convenience store's field starts with. */
  originFullNameValue: string
  /** Comes before a change of the method and may prevent it, as the login gate does. */
  onPress?: MouseEventHandler
}

export function PaymentSection({
  methods,
  card,
  cardNote,
  paymentFees,
  originFullNameValue,
  onPress,
}: PaymentSectionProps) {
  const { t } = useFormTexts()
  const { namespace } = useFormFrame()
  const { router, location } = useRouteNavigation()
  const { handleLoginModal } = useLoginGate()
  const { control, setValue, trigger } = useFormContext<PaymentValues>()
  const chosen = useWatch({ control, name: 'paymentMethod' })
  const paymentFee = paymentFees.find(({ feeType }) => feeType === 'konbini')?.formattedFee
  const hasOthers = methods.some((method) => method !== chosen)

  function choose(method: Method) {
    setValue('paymentMethod', method, { shouldDirty: true })
    if (method === 'konbini') setValue('fullName', originFullNameValue, { shouldDirty: true })
    void trigger()
  }

  const onRegister = handleLoginModal(() =>
    router.push(routes.PaymentMethodSetting, { goBackPath: location.pathname + location.search }),
  )

  const options: Record<Method, { name: string; body: ReactNode }> = {
    credit_card: {
      name: t('creditCard'),
      body: <CardOnFile bare {...{ namespace, card, onRegister }} note={cardNote} />,
    },
    konbini: {
      name: t('convenienceStore'),
      body: (
        <Stack sx={{ gap: 1 }}>
          <Typography variant="body2">
            {t('convenienceStore')} {paymentFee && t('convenienceStoreNote', { paymentFee })}
          </Typography>
          <Caption>{t('convenienceStoreDesc')}</Caption>
        </Stack>
      ),
    },
  }

  return (
    <OrderSection title={t('paymentInfo')}>
      <Stack role={hasOthers ? 'radiogroup' : undefined} divider={<Divider />} sx={{ gap: 4 }}>
        {methods.map((method) => (
          <Stack key={method} component={hasOthers ? 'label' : 'div'} direction="row" sx={option}>
            {hasOthers && (
              <Radio
                name="paymentMethod"
                color="primary"
                checked={method === chosen}
                onClick={onPress}
                onChange={(event) => event.nativeEvent.defaultPrevented || choose(method)}
                slotProps={{ input: { 'aria-label': options[method].name } }}
                sx={{ p: 0 }}
              />
            )}
            <Box sx={{ flex: 1, minWidth: 0 }}>{options[method].body}</Box>
          </Stack>
        ))}
      </Stack>
      {chosen === 'konbini' && (
        <>
          <Caption>{t('storeItemNote')}</Caption>
          <Box sx={{ mb: -4 }}>
            <TextInputField name="fullName" autoComplete="name" />
          </Box>
        </>
      )}
    </OrderSection>
  )
}

const option = { alignItems: 'center', gap: 3, '&:has(input)': { cursor: 'pointer' } }
