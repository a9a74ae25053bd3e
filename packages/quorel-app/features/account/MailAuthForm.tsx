import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { ResendButton } from '#/components/credentials/ResendButton'
import { CodeField, codeForm } from '#/components/forms/CodeField'
import { Form } from '#/components/forms/Form'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'

const passwordSchema: SchemaBuilder = (joi) => ({
  ...codeForm.schema(joi),
  password: joi.password().min(8).max(30),
})
const passwordForm = { schema: passwordSchema, defaultValues: { ...codeForm.defaultValues, password: '' } }

type MailAuthFormProps = {
  namespace?: 'mailAuth' | 'mailAuthArtist'
  description: string
  /** The password of the new account went with the page on which it was entered. */
  lacksPassword?: boolean
  /** Failures of both are shown by the form. */
  onSubmit: (code: string, password?: string) => Promise<unknown>
  onResend: () => Promise<unknown>
}

/** Asks for the code that was sent to an address. */
export function MailAuthForm({
  namespace = 'mailAuth',
  description,
  lacksPassword,
  onSubmit,
  onResend,
}: MailAuthFormProps) {
  const { t } = useTranslator()
  const text = (key: string) => t([`${namespace}:${key}`, `mailAuth:${key}`] as string[], '')

  return (
    <Form<{ code: string; password?: string }>
      namespace={lacksPassword ? 'signUp' : namespace}
      {...(lacksPassword ? passwordForm : codeForm)}
      onSubmit={({ code, password }) => onSubmit(code, password)}
    >
      <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
        {description}
      </Typography>
      <CodeField autoFocus placeholder={text('codePlaceholder')} />
      {lacksPassword && <PasswordField name="password" autoComplete="new-password" />}
      <SubmitButton>{text('submit')}</SubmitButton>
      <Box sx={{ mt: 6, textAlign: 'right' }}>
        <ResendButton size="small" onResend={onResend} success={text('resended')}>
          {text('resend')}
        </ResendButton>
      </Box>
    </Form>
  )
}
