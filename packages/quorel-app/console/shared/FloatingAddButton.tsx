import { Icons } from 'quorel-ui'
import { FloatingButton } from '#/components/layout/FloatingButton'
import { useTranslator } from '#/i18n/useTranslator'

export interface FloatingAddButtonProps {
  href?: string
  onClick?: () => unknown
  disabled?: boolean
  label?: string
}

export function FloatingAddButton({ label, ...button }: FloatingAddButtonProps) {
  const { t } = useTranslator('frame')
  return (
    <FloatingButton {...button} size="medium" label={label ?? t('add')} bottom={16}>
      <Icons.ThinPlus />
    </FloatingButton>
  )
}
