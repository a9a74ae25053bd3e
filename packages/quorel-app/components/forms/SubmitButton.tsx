import { Button, type ButtonProps } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { buttonWidth } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { useFormFrame } from './Form'

/** The large button in the middle under a form, busy while the form is sent. */
export function SubmitButton({ sx, disabled, children, ...props }: ButtonProps) {
  const { namespace, sending, uploads, awaitsRecord } = useFormFrame()
  const { t } = useTranslator(namespace)
  return (
    <Button
      type="submit"
      size="large"
      loading={sending}
      disabled={disabled || awaitsRecord || uploads > 0}
      sx={layerSx({ display: 'flex', width: buttonWidth, mx: 'auto' }, sx)}
      {...props}
    >
      {children ?? t('submit')}
    </Button>
  )
}
