import Stack from '@mui/material/Stack'
import { StatusPill } from '#/components/chips/StatusPill'
import { useTranslator } from '#/i18n/useTranslator'
import { Note } from './notes'
import { chipOf, listingStateOf } from './statuses'

interface ResaleStatusChipProps {
  status?: string | null
  /** Follows the chip once the proceeds are transferred. */
  paidOutText?: string
}

export function ResaleStatusChip({ status, paidOutText }: ResaleStatusChipProps) {
  const { t } = useTranslator('resaleManagement')
  const tone = chipOf(status)
  if (!status || !tone) return null
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
      <StatusPill tone={tone}>{t([status], status)}</StatusPill>
      {listingStateOf(status).isPaidOut && <Note>{paidOutText}</Note>}
    </Stack>
  )
}
