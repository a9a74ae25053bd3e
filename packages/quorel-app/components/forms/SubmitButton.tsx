import { Button, type ButtonProps } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator.ts'
import { useFormFrame } from './Form.tsx'

/** Busy while its form is sent. */
export function SubmitButton(props: ButtonProps) {
  const { namespace, sending } = useFormFrame()
  const { t } = useTranslator(namespace)
  return (
    <Button type="submit" size="large" loading={sending} {...props}>
      {props.children ?? t('submit')}
    </Button>
  )
}
