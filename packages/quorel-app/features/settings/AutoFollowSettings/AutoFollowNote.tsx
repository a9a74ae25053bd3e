import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'

export function AutoFollowNote() {
  const { t } = useTranslator('autoFollowSettings')
  return (
    <Typography variant="subtitle2" component="p" sx={{ px: 5, py: 4, color: 'text.hint' }}>
      {t('note')}
    </Typography>
  )
}
