import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { CenteredMessage } from '#/components/states/CenteredMessage'
import { useTranslator } from '#/i18n/useTranslator'

/** For the left slot of a header over a picture. */
export function ViewerCloseButton({ onClose }: { onClose: () => void }) {
  const { t } = useTranslator('frame')
  return <IconButton.Close aria-label={t('close')} edge="start" bgcolor="grey.50" onClick={onClose} />
}

export function ItemNotFound() {
  const { t } = useTranslator('ownedItemDetail')
  return <CenteredMessage message={<Typography>{t('itemNotFound')}</Typography>} />
}
