import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

/** Marks a collection whose items are handed over at the event. */
export function EventPickupChip({ isEventPickup }: { isEventPickup?: boolean | null }) {
  const { t } = useTranslator('eventDetail')
  if (!isEventPickup) return null
  return <Label sx={{ mr: 2, ...chipColors.primary }}>{t('pickup')}</Label>
}
