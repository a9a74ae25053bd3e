import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useWatch } from 'react-hook-form'
import { ResendButton } from '#/components/credentials/ResendButton'
import { CodeField, codeForm, codeLength } from '#/components/forms/CodeField'
import { Form, useFormFrame } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import { usePhoneVerification } from './usePhoneVerification'

export interface SmsCodeFormProps {
  /** Already formatted. */
  phoneNumber?: string | null
  /** The form stays busy until it has run. */
  onVerified: () => unknown
}

/** Takes the code that was sent to the saved number, checks it, and sends another one on request. */
export function SmsCodeForm({ phoneNumber, onVerified }: SmsCodeFormProps) {
  const { t } = useTranslator('smsVerification')
  const { sendCode, checkCode } = usePhoneVerification()
  return (
    <Form namespace="smsVerification" {...codeForm} onSubmit={({ code }) => checkCode(code).then(onVerified)}>
      <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
        {t('description', { phoneNumber: phoneNumber ?? '' })}
      </Typography>
      <CodeField />
      <Buttons onResend={sendCode} />
    </Form>
  )
}

function Buttons({ onResend }: { onResend: () => Promise<unknown> }) {
  const { t } = useTranslator('smsVerification')
  const { sending } = useFormFrame()
  const code: string = useWatch({ name: 'code' })
  return (
    <>
      <SubmitButton disabled={code.length !== codeLength} />
      <Box sx={{ mt: 6, textAlign: 'center' }}>
        <ResendButton color="primary" disabled={sending} onResend={onResend} success={t('resended')}>
          {t('resend')}
        </ResendButton>
      </Box>
    </>
  )
}
