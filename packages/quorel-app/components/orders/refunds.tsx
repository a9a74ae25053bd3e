import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import { chipColors, Label } from '#/components/chips/Label'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { bootSupportChat, showSupportChat } from '#/shell/services/supportChat'
import { useCurrentUser } from '#/shell/session/session'

export function RefundNotice({ canceledAt }: { canceledAt: number }) {
  const { t } = useTranslator('storePurchaseOrderDetail')
  const { user } = useCurrentUser()
  function askSupport() {
    bootSupportChat(user)
    showSupportChat()
  }
  return (
    <Stack sx={{ gap: 2 }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        <RefundChip label={t('refundAvailable')} />
        <Typography variant="caption">
          {t('refundAvailableFor', { date: DateFormatter.formatDate(canceledAt) })}
        </Typography>
      </Stack>
      <Typography
        variant="caption"
        component="p"
        sx={{ p: 3, border: 1, borderColor: 'error.main', borderRadius: 1, whiteSpace: 'pre-line' }}
      >
        {t('refundNote')}
        {t('refundNoteLinkPrefix')}
        <TextLink component="button" onClick={askSupport} sx={{ font: 'inherit', verticalAlign: 'baseline' }}>
          {t('refundNoteLink')}
        </TextLink>
        {t('refundNoteLinkSuffix')}
      </Typography>
    </Stack>
  )
}

export const RefundChip = ({ label }: { label: string }) => (
  <Label sx={{ ...chipColors.error, height: 18, typography: 'caption' }}>{label}</Label>
)
