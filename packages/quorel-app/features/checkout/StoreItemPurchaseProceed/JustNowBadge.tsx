import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'

const pointer = {
  content: '""',
  position: 'absolute',
  top: '100%',
  left: 'calc(50% - 4px)',
  border: '4px solid transparent',
  borderTopColor: 'primary.main',
}

export function JustNowBadge({ hasBubble = false }) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  return (
    <Typography
      variant="overline"
      sx={{
        position: 'relative',
        px: 2,
        lineHeight: '18px',
        borderRadius: '9px',
        bgcolor: 'primary.main',
        color: 'primary.contrastText',
        ...(hasBubble && { '&::after': pointer }),
      }}
    >
      {t('justNow')}
    </Typography>
  )
}
