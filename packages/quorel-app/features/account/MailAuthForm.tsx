import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { ResendButton } from '#/components/credentials/ResendButton'
import { CodeField, codeForm } from '#/components/forms/CodeField'
import { Form } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'

type MailAuthFormProps = {
  namespace?: 'mailAuth' | 'mailAuthArtist'
  description: string
  /** Failures of both are shown by the form. */
  onSubmit: (code: string) => Promise<unknown>
  onResend: () => Promise<unknown>
}

/** Asks for the code that was sent to an address. */
export function MailAuthForm({ namespace = 'mailAuth', description, onSubmit, onResend }: MailAuthFormProps) {
  const { t } = useTranslator()
  const text = (key: string) => t([`${namespace}:${key}`, `mailAuth:${key}`] as string[], '')

  return (
    <Form namespace={namespace} {...codeForm} onSubmit={({ code }) => onSubmit(code)}>
      <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
        {description}
      </Typography>
      <CodeField autoFocus />
      <SubmitButton>{text('submit')}</SubmitButton>
      <Box sx={{ mt: 6, textAlign: 'right' }}>
        <ResendButton size="small" onResend={onResend} success={text('resended')}>
          {text('resend')}
        </ResendButton>
      </Box>
    </Form>
  )
}
