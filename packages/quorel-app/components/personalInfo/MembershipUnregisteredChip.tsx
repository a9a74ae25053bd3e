import Chip from '@mui/material/Chip'
import { useTranslator } from '#/i18n/useTranslator'

/** Marks a membership that still lacks the member's personal information. */
export function MembershipUnregisteredChip() {
  const { t } = useTranslator('artistMembership')
  return (
    <Chip
      color="error"
      label={t('unregisteredInfo')}
      sx={{ height: 16, typography: 'overline', '& .MuiChip-label': { px: 1 } }}
    />
  )
}
