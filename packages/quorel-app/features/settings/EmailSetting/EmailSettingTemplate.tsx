import Typography from '@mui/material/Typography'
import { emailSchema } from '#/components/credentials/emailSchema'
import { Form } from '#/components/forms/Form'
import { FormBackButton } from '#/components/forms/FormBackButton'
import { TextInputField } from '#/components/forms/fields'
import { KnownValue } from '#/components/forms/KnownValue'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { routes } from '#/shell/navigation/routes'
import type { useEmailSetting } from './useEmailSetting'

type Props = ViewProps<typeof useEmailSetting>

export function EmailSettingTemplate({ state, updateEmail, sendVerificationMail }: Props) {
  const { t } = useTranslator('emailAddressSettings')
  return (
    <SettingPageFrame margin title={t('title')} parent={routes.AccountSetting}>
      <KnownValue title={t('currentEmailAddress')}>{state.email}</KnownValue>
      {state.hasPassword ? (
        <EmailChangeForm updateEmail={updateEmail} />
      ) : (
        <SocialEmailForm sendVerificationMail={sendVerificationMail} />
      )}
    </SettingPageFrame>
  )
}

// No upper limit: a password may be longer than the sign-up allows once it has been changed.
export const emailChangeSchema: SchemaBuilder = (joi) => ({
  ...emailSchema(joi),
  password: joi.password().min(6),
})

function EmailChangeForm({ updateEmail }: Pick<Props, 'updateEmail'>) {
  const { t } = useTranslator('emailAddressSettings')
  const { showMessage } = useMessage()
  return (
    <Form
      namespace="emailAddressSettings"
      schema={emailChangeSchema}
      refusal={t('error')}
      defaultValues={{ email: '', password: '' }}
      onSubmit={async ({ email, password }, form) => {
        await updateEmail(email, password)
        showMessage(t('registerSuccess'))
        form.reset()
      }}
    >
      <TextInputField name="email" type="email" autoComplete="email" />
      <PasswordField name="password" />
      <EmailSettingButtons />
    </Form>
  )
}

/** An account without a password proves the new address by a code. */
function SocialEmailForm({ sendVerificationMail }: Pick<Props, 'sendVerificationMail'>) {
  const { t } = useTranslator('emailAddressSettings')
  return (
    <Form
      namespace="emailAddressSettings"
      schema={emailSchema}
      refusal={t('error')}
      defaultValues={{ email: '' }}
      onSubmit={({ email }) => sendVerificationMail(email)}
    >
      <TextInputField name="email" type="email" autoComplete="email" />
      <Typography variant="body2" sx={{ mb: 8 }}>
        {t('confirm')}
      </Typography>
      <EmailSettingButtons />
    </Form>
  )
}

const EmailSettingButtons = () => (
  <>
    <SubmitButton />
    <FormBackButton fallback={routes.AccountSetting} />
  </>
)
