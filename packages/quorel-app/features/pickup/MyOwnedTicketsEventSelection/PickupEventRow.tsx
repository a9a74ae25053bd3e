import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { PickupUserEventFragment } from '#/api/fragments/events.generated'
import { EventStatusLabel } from '#/components/events/EventStatusLabel'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { now } from '#/shell/data/clock'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { nextPickup } from '../pickupRules'
import { PickupFact } from '../ticketParts'

const row = { display: 'flex', alignItems: 'center', gap: 3, p: 3 }
const picture = { flexShrink: 0, width: 100, height: 64, borderRadius: 1, bgcolor: 'grey.100' }

export function PickupEventRow({ event }: { event: PickupUserEventFragment }) {
  const { t } = useTranslator('myOwnedTicketsEventSelection')
  const next = nextPickup(itemsOf(event.eventCollections), now())
  return (
    <Card elevation={0} sx={{ borderRadius: 2 }}>
      <CardActionArea href={generatePath(routes.MyOwnedTickets, { eventId: event.id })} sx={row}>
        <Box sx={picture}>
          <CoverPicture src={event.thumbnail?.smallUri} />
        </Box>
        <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
          <Stack direction="row" sx={{ flexWrap: 'wrap', alignItems: 'center', columnGap: 2 }}>
            <EventStatusLabel event={event} />
            <Typography variant="caption" color="textSecondary">
              {t('eventDate')} {event.aboutDateRange}
            </Typography>
          </Stack>
          <Typography variant="subtitle1" component="p">
            {event.title}
          </Typography>
          {next && <PickupFact label={t('nextPickupTime')}>{next.formattedPickupStartEndTime}</PickupFact>}
        </Stack>
      </CardActionArea>
    </Card>
  )
}

export const PickupEventRowSkeleton = () => (
  <Card elevation={0} sx={{ ...row, borderRadius: 2 }}>
    <Skeleton variant="rectangular" sx={picture} />
    <Box sx={{ flex: 1 }}>
      <SkeletonText variant="small" numberOfLine={3} lastWidth="60%" />
    </Box>
  </Card>
)
