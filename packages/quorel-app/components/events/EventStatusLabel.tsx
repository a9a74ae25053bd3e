import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import { type DatedEvent, eventMoments, eventStatus } from './eventStatus'

// The light blue is the same in both palettes.
const toCome = { color: 'black', bgcolor: 'info.light' }
const looks = {
  upcomingPreSale: toCome,
  ongoingPreSale: toCome,
  upcoming: toCome,
  ongoing: chipColors.secondary,
  end: chipColors.light,
  noDateSet: chipColors.light,
}

export function EventStatusLabel({ event }: { event: DatedEvent }) {
  const { t } = useTranslator('events')
  useMoments(eventMoments(event))
  const status = eventStatus(event)
  return <Label sx={looks[status]}>{t(status)}</Label>
}
