import { Form } from '#/components/forms/Form'
import { FormBackButton } from '#/components/forms/FormBackButton'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { routes } from '#/shell/navigation/routes'
import { useCurrentUser } from '#/shell/session/session'
import { AccountName } from './AccountName'

export const passwordChangeSchema: SchemaBuilder = (joi) => ({
  password: joi.password().min(6),
  newPassword: joi.password().min(8),
  confirmNewPassword: joi
    .password()
    .valid(joi.ref('newPassword'))
    .messages({ 'any.only': translateMessage('passwordSetting.confirmNewPassword.valid') }),
})

type PasswordChangeFormProps = { onSubmit: (password: string, newPassword: string) => Promise<unknown> }

export function PasswordChangeForm({ onSubmit }: PasswordChangeFormProps) {
  const { t } = useTranslator('passwordSettings')
  const { showMessage } = useMessage()
  const { user } = useCurrentUser()
  return (
    <Form
      namespace="passwordSettings"
      sx={{ pt: 4 }}
      schema={passwordChangeSchema}
      refusal={t('emailAddressSettings:error')}
      defaultValues={{ password: '', newPassword: '', confirmNewPassword: '' }}
      onSubmit={async ({ password, newPassword }, form) => {
        await onSubmit(password, newPassword)
        showMessage(t('registerSuccess'))
        form.reset()
      }}
    >
      <AccountName email={user?.email} />
      <PasswordField name="password" />
      <PasswordField name="newPassword" autoComplete="new-password" />
      <PasswordField name="confirmNewPassword" autoComplete="new-password" />
      <SubmitButton />
      <FormBackButton fallback={routes.AccountSetting} />
    </Form>
  )
}
