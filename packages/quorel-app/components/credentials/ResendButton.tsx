import { Button, type ButtonProps } from 'quorel-ui'
import { useEffect, useEffectEvent } from 'react'
import { useOwnMessages } from '#/i18n/messages'
import { useOneAtATime } from '#/shell/data/useOneAtATime'

interface ResendButtonProps extends ButtonProps {
  onResend: () => Promise<unknown>
  /** What is said when it was sent, until the code was right. */
  success: string
}

/** Sends another code, one at a time: each voids the one before. */
export function ResendButton({ onResend, success, ...props }: ResendButtonProps) {
  const { showError, showMessage, withdraw } = useOwnMessages()
  const { run, busy } = useOneAtATime()
  const onGone = useEffectEvent(withdraw)
  useEffect(() => () => onGone(), [])

  const resend = async () => {
    withdraw()
    await onResend().then(() => showMessage(success), showError)
  }
  return <Button variant="text" loading={busy} onClick={() => run(resend)} {...props} />
}
