import { Button } from 'quorel-ui'
import { type ReactNode, useTransition } from 'react'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { usePhoneVerification } from './usePhoneVerification'

/** For a button that sends the code: busy meanwhile, a failure is shown, `onSent` follows a success. */
export function useSendCode(onSent: () => void) {
  const { sendCode } = usePhoneVerification()
  const { showError } = useMessage()
  const [sending, start] = useTransition()
  return { sending, send: () => start(() => sendCode().then(onSent, (error) => void showError(error))) }
}

export interface PhoneVerificationPromptProps {
  open: boolean
  /** Names the number that the code goes to. */
  content: ReactNode
  onSent: () => void
  onClose: () => void
}

/** Offers to send the code to a number that was just saved. */
export function PhoneVerificationPrompt({ onSent, ...dialog }: PhoneVerificationPromptProps) {
  const { t } = useTranslator('storeUserInfo')
  const { sending, send } = useSendCode(onSent)
  return (
    <CenteredDialog
      {...dialog}
      title={t('verifyTitle')}
      cancelText={t('close')}
      buttons={
        <Button size="large" loading={sending} onClick={send} sx={{ minWidth: 212 }}>
          {t('verify')}
        </Button>
      }
    />
  )
}
