import { Button, type ButtonProps } from 'quorel-ui'
import { useMessage } from '#/i18n/messages'
import { useOneAtATime } from '#/shell/data/useOneAtATime'

/** Sends another code, one at a time: each voids the one before. */
export function ResendButton({ onResend, ...props }: ButtonProps & { onResend: () => Promise<unknown> }) {
  const { showError } = useMessage()
  const { run, busy } = useOneAtATime()
  return <Button variant="text" loading={busy} onClick={() => run(onResend).catch(showError)} {...props} />
}
