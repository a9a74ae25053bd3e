import { IconButton } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

/** A header's way back that leads to one place, wherever the user came from. */
export function BackTo(target: { href: string } | { onClick: () => void }) {
  const { t } = useTranslator('frame')
  return <IconButton.Back size="medium" {...target} aria-label={t('back')} sx={{ ml: '-8px' }} />
}
