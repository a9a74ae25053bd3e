import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ConsoleEventTicketInfoBoxFragment } from '#/api/fragments/events.generated'
import { EventStatusLabel } from '#/components/events/EventStatusLabel'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleCard } from '../ConsoleCard'
import { EventPublishStatusChip } from './EventPublishStatusChip'
import { PurchaseStatus, UsageStatus } from './ticketFigures'

/** An event with the figures of its pre-sales. */
export function ConsoleEventCard({
  event,
  width,
}: {
  event: ConsoleEventTicketInfoBoxFragment
  width: number
}) {
  const { t } = useTranslator('consoleHome')
  const totals = event.preSalesAggregation?.aggregation
  const href = generatePath(routes.ConsoleTavrineEventDetail, { eventId: event.id })
  return (
    <ConsoleCard
      link={{ href, label: event.title }}
      sx={{ flexDirection: 'column', gap: 2, width, height: 1, p: 4 }}
    >
      <Stack direction="row" sx={{ gap: 1 }}>
        <EventStatusLabel event={event} />
        <EventPublishStatusChip status={event.status} />
      </Stack>
      <Typography variant="h5" component="h3" sx={styleMixins.lineCamp(2)}>
        {event.title}
      </Typography>
      <Box sx={{ flex: 1, typography: 'caption', color: 'text.secondary' }}>
        {event.dateRange && <Box sx={styleMixins.lineCamp(2)}>{t('date') + event.dateRange}</Box>}
        {event.location && (
          <Box sx={styleMixins.lineCamp(1)}>{t('address') + (event.location.approximateAddress ?? '')}</Box>
        )}
      </Box>
      <Divider />
      <Stack direction="row" divider={<Divider orientation="vertical" flexItem />}>
        <PurchaseStatus namespace="consoleHome" totals={totals} />
        <UsageStatus namespace="consoleHome" totals={totals} />
      </Stack>
    </ConsoleCard>
  )
}
