import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'

export function AutoFollowNote() {
  const { t } = useTranslator('autoFollowSettings')
  return (
    <Typography variant="body2" sx={{ color: 'text.hint' }}>
      {t('note')}
    </Typography>
  )
}
