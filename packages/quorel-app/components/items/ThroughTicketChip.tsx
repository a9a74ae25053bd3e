import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

export function ThroughTicketChip({ disabled }: { disabled?: boolean | null }) {
  const { t } = useTranslator('consoleItems')
  return <Label sx={chipColors[disabled ? 'dim' : 'secondary']}>{t('throughTicket')}</Label>
}
