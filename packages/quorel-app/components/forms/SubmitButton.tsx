import { Button, type ButtonProps } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { useFormFrame } from './Form'

/** The large button in the middle under a form, busy while the form is sent. */
export function SubmitButton({ disabled, children, ...props }: ButtonProps) {
  const { namespace, sending, uploads, awaitsRecord } = useFormFrame()
  const { t } = useTranslator(namespace)
  return (
    <Button
      type="submit"
      size="main"
      loading={sending}
      disabled={disabled || awaitsRecord || uploads > 0}
      {...props}
    >
      {children ?? t('submit')}
    </Button>
  )
}
