import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { FloatingButton } from '#/components/layout/FloatingButton'
import { useTranslator } from '#/i18n/useTranslator'

export interface FloatingAddButtonProps {
  href?: string
  onClick?: () => unknown
  disabled?: boolean
  label?: string
  icon?: ReactNode
  /** Pixels above the bottom edge. */
  bottom?: number
}

export function FloatingAddButton({ label, icon, bottom = 16, ...button }: FloatingAddButtonProps) {
  const { t } = useTranslator('frame')
  return (
    <FloatingButton {...button} size="medium" label={label ?? t('add')} bottom={bottom}>
      {icon ?? <Icons.ThinPlus />}
    </FloatingButton>
  )
}
