import Stack from '@mui/material/Stack'
import { alpha, type Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { RichText } from '#/i18n/RichText'
import { useTranslator } from '#/i18n/useTranslator'

const border = { border: 1, borderColor: 'error.main' }
const tint = { bgcolor: ({ palette }: Theme) => alpha(palette.error.main, 0.1) }

export function PickupExpiredBanner({ outlined }: { outlined?: boolean }) {
  const { t } = useTranslator('myOwnedTicketDetail')
  return (
    <Stack sx={{ gap: 1, p: 3, borderRadius: 2, ...(outlined ? border : tint) }}>
      <Typography
        variant="subtitle1"
        component="p"
        color="error"
        sx={{ display: 'flex', alignItems: 'center', gap: 1 }}
      >
        <Icons.Error sx={{ fontSize: 18, color: 'inherit' }} />
        {t('receiptExpirationTitle')}
      </Typography>
      <Typography variant="caption">
        <RichText text={t('receiptExpirationDesc')} components={{}} />
      </Typography>
    </Stack>
  )
}
