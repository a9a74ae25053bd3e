import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import { CodeField, codeForm } from '#/components/forms/CodeField'
import { Form } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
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
  const { showError, showMessage, handleClose } = useMessage()
  const [resending, setResending] = useState(false)
  const text = (key: string) => t([`${namespace}:${key}`, `mailAuth:${key}`] as string[], '')

  const resend = async () => {
    setResending(true)
    handleClose()
    try {
      await onResend()
      showMessage(text('resended'))
    } catch (error) {
      showError(error)
    } finally {
      setResending(false)
    }
  }

  return (
    <Form namespace={namespace} {...codeForm} onSubmit={({ code }) => onSubmit(code)}>
      <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
        {description}
      </Typography>
      <CodeField autoFocus />
      <SubmitButton sx={{ display: 'flex', width: 244, mx: 'auto' }}>{text('submit')}</SubmitButton>
      <Box sx={{ mt: 6, textAlign: 'right' }}>
        <Button variant="text" size="small" loading={resending} onClick={resend}>
          {text('resend')}
        </Button>
      </Box>
    </Form>
  )
}
