import Typography from '@mui/material/Typography'
import { Form } from '#/components/forms/Form'
import { MaskedInputField, TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { type CardEntry, paymentCreateDefaultValues, paymentCreateSchema } from './cardEntry'

const textKeys = {
  paymentCreate: { heading: 'register', submit: 'submit', success: 'success' },
  artistMembershipPaymentEdit: {
    heading: 'registerCreditCard',
    submit: 'register',
    success: 'registerSuccess',
  },
} as const

const digits = (autoComplete: string) => ({ inputMode: 'numeric', autoComplete }) as const

interface Props {
  namespace?: keyof typeof textKeys
  /** What `useRegisterCard` gives, or a function around it that then moves on. */
  onSubmitCreatePayment: (entry: CardEntry) => Promise<unknown>
}

export function CardRegistrationForm({ namespace = 'paymentCreate', onSubmitCreatePayment }: Props) {
  const { t } = useTranslator(namespace)
  const { showMessage } = useMessage()
  const keys = textKeys[namespace]

  return (
    <Form
      namespace={namespace}
      schema={paymentCreateSchema}
      defaultValues={paymentCreateDefaultValues}
      onSubmit={async (entry, form) => {
        await onSubmitCreatePayment(entry)
        showMessage(t(keys.success))
        form.reset()
      }}
    >
      <Typography variant="h5" component="h2" sx={{ py: 5 }}>
        {t(keys.heading)}
      </Typography>
      <MaskedInputField name="cardNumber" mask="0000 0000 0000 0000" inputProps={digits('cc-number')} />
      <TextInputField name="cardHolder" autoComplete="cc-name" />
      <MaskedInputField name="securityCode" mask="0000" inputProps={digits('cc-csc')} />
      <MaskedInputField name="expirationDate" mask="00/00" inputProps={digits('cc-exp')} />
      <SubmitButton sx={{ my: 6 }}>{t(keys.submit)}</SubmitButton>
    </Form>
  )
}
