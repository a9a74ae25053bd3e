import { Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

export function ThroughTicketChip({ disabled }: { disabled?: boolean | null }) {
  const { t } = useTranslator('consoleItems')
  return (
    <Label sx={{ color: 'white', bgcolor: disabled ? 'grey.300' : 'secondary.main' }}>
      {t('throughTicket')}
    </Label>
  )
}
