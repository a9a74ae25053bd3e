import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Radio from '@mui/material/Radio'
import Stack from '@mui/material/Stack'
import { Caption } from 'quorel-ui'
import type { MouseEventHandler } from 'react'
import { PaymentMethod } from '#/api/enumerations/store'
import type { Fee } from '#/components/billing/bill'
import { useFormFrame } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { useLoginGate } from '#/components/login/loginGate'
import { OrderSection } from '#/components/orders/OrderSection'
import { CardOnFile } from '#/components/payment/CardOnFile'
import { useChosenWay } from '#/components/payment/paymentFields'
import { WayDetails } from '#/components/payment/WayDetails'
import { feeOf, type Payer, waysToPay } from '#/components/payment/waysToPay'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { TicketFees } from '../fees'
import { useFormTexts } from './useApplicationForm'

export interface PaymentSectionProps {
  ways: readonly PaymentMethod[]
  payer: Payer
  cardNote?: string
  fees: TicketFees<Fee & { formattedFee: string | null }> | null | undefined
  /** The stored name, which a way that asks for one starts with. */
  originFullNameValue: string
  /** Comes before a change of the way and may prevent it, as the login gate does. */
  onPress?: MouseEventHandler
}

export function PaymentSection({
  ways,
  payer,
  cardNote,
  fees,
  originFullNameValue,
  onPress,
}: PaymentSectionProps) {
  const { t } = useFormTexts()
  const { namespace } = useFormFrame()
  const { router, location } = useRouteNavigation()
  const { handleLoginModal } = useLoginGate()
  const { chosen, choose } = useChosenWay(originFullNameValue)
  const { terms, asksName } = waysToPay[chosen]
  const hasOthers = ways.some((way) => way !== chosen)

  const onRegister = handleLoginModal(() =>
    router.push(routes.PaymentMethodSetting, { goBackPath: location.pathname + location.search }),
  )

  return (
    <OrderSection title={t('paymentInfo')}>
      <Stack role={hasOthers ? 'radiogroup' : undefined} divider={<Divider />} sx={{ gap: 4 }}>
        {ways.map((way) => (
          <Stack key={way} component={hasOthers ? 'label' : 'div'} direction="row" sx={option}>
            {hasOthers && (
              <Radio
                name="way"
                color="primary"
                checked={way === chosen}
                onClick={onPress}
                onChange={(event) => event.nativeEvent.defaultPrevented || choose(way)}
                slotProps={{ input: { 'aria-label': t(waysToPay[way].name) } }}
                sx={{ p: 0 }}
              />
            )}
            <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
              {way === PaymentMethod.CreditCard ? (
                <CardOnFile bare {...{ namespace, onRegister }} card={payer.paymentSource} note={cardNote} />
              ) : (
                <WayDetails {...{ namespace, way, payer }} fee={feeOf(way, fees)?.formattedFee} />
              )}
            </Stack>
          </Stack>
        ))}
      </Stack>
      {terms && <Caption>{t(terms)}</Caption>}
      {asksName && (
        <Box sx={{ mb: -4 }}>
          <TextInputField name="fullName" autoComplete="name" />
        </Box>
      )}
    </OrderSection>
  )
}

const option = { alignItems: 'center', gap: 3, '&:has(input)': { cursor: 'pointer' } }
