import { Button, type ButtonProps } from 'quorel-ui'
import { useFormState } from 'react-hook-form'
import { useTranslator } from '#/i18n/useTranslator'
import { useFormFrame } from './Form'

/** Switched off for the eye and for screen readers, but a press still says what is wrong. */
export const offWithReason = (isOff: boolean): Pick<ButtonProps, 'aria-disabled' | 'className' | 'style'> =>
  isOff ? { 'aria-disabled': true, className: 'Mui-disabled', style: { pointerEvents: 'auto' } } : {}

export interface SubmitButtonProps extends ButtonProps {
  /** Off while a rule is broken. */
  validOnly?: boolean
}

/** The large button in the middle under a form, busy while the form is sent. */
export function SubmitButton({ validOnly, disabled, children, ...props }: SubmitButtonProps) {
  const { namespace, sending, uploads, awaitsRecord } = useFormFrame()
  const { t } = useTranslator(namespace)
  const SendButton = validOnly ? ValidOnlyButton : Button
  return (
    <SendButton
      type="submit"
      size="main"
      loading={sending}
      disabled={disabled || awaitsRecord || uploads > 0}
      {...props}
    >
      {children ?? t('submit')}
    </SendButton>
  )
}

// Apart, since asking for `isValid` checks the whole form at every key.
function ValidOnlyButton(props: ButtonProps) {
  const { isValid } = useFormState()
  return <Button {...props} {...offWithReason(!isValid && !props.disabled && !props.loading)} />
}
