import { Form } from '#/components/forms/Form'
import { KnownValue } from '#/components/forms/KnownValue'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { AccountName } from './AccountName'
import { firstPasswordSchema } from './firstPasswordSchema'

type WalletPasswordFormProps = {
  email: string
  onSubmit: (password: string) => Promise<unknown>
  onClose?: () => void
}

export function WalletPasswordForm({ email, onSubmit, onClose }: WalletPasswordFormProps) {
  const { t } = useTranslator('walletPasswordSettings')
  const { showMessage } = useMessage()
  return (
    <Form
      namespace="walletPasswordSettings"
      labels="passwordSettings"
      schema={firstPasswordSchema}
      refusal={t('emailAddressSettings:error')}
      defaultValues={{ password: '' }}
      onSubmit={async ({ password }, form) => {
        await onSubmit(password)
        showMessage(t('registerSuccess'))
        form.reset()
        onClose?.()
      }}
    >
      <KnownValue title={t('currentEmailAddress')}>{email}</KnownValue>
      <AccountName email={email} />
      <PasswordField name="password" autoComplete="new-password" />
      <SubmitButton />
    </Form>
  )
}
