import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import { type DatedEvent, eventMoments, eventStatus } from './eventStatus'

// The light blue is the same in both palettes.
const ahead = { color: 'black', bgcolor: 'info.light' }
const looks = {
  upcomingPreSale: ahead,
  ongoingPreSale: ahead,
  upcoming: ahead,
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
