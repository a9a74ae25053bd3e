import { DialogButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { markWaitingForCode } from './markWaitingForCode'
import { usePhoneVerification } from './usePhoneVerification'

/**
 * For a button that sends the code: busy meanwhile, a failure is shown. `onSent` follows a success, unless the user
 * has left by then.
 */
export function useSendCode(onSent: () => unknown) {
  const { sendCode } = usePhoneVerification()
  const { showError } = useMessage()
  const { router } = useRouteNavigation()
  const { run, busy: sending } = useOneAtATime()

  async function send() {
    await sendCode()
    // The code is this screen's: an application that was given up at its own code waits no longer.
    await markWaitingForCode(false)
    if (router.isHere()) await onSent()
  }

  return { sending, send: () => run(send).catch(showError) }
}

interface PhoneVerificationPromptProps {
  namespace?: 'storeUserInfo' | 'lotteryUserInfo'
  open: boolean
  /** Names the number that the code goes to. */
  content: ReactNode
  onSent: () => unknown
  onClose: () => void
}

/** Offers to send the code to a number that was just saved. */
export function PhoneVerificationPrompt({
  namespace = 'storeUserInfo',
  onSent,
  ...dialog
}: PhoneVerificationPromptProps) {
  const { t } = useTranslator(namespace)
  const { sending, send } = useSendCode(onSent)
  return (
    <CenteredDialog
      {...dialog}
      title={t('verifyTitle')}
      cancelText={t('close')}
      buttons={
        <DialogButton loading={sending} onClick={send}>
          {t('verify')}
        </DialogButton>
      }
    />
  )
}
