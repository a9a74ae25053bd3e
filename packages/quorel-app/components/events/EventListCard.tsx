import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { Icons, SkeletonText } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { ArtistTopEventFragment } from '#/api/fragments/events.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import { EventStatusLabel } from './EventStatusLabel'
import type { DatedEvent } from './eventStatus'

export type ListedEvent = DatedEvent &
  Pick<ArtistTopEventFragment, 'id' | 'title' | 'dateRange' | 'thumbnail' | 'location'>

interface EventFactProps {
  Icon: typeof Icons.Pin
  /** Days are of no use without their end; a place is cut after one line. */
  whole?: boolean
  children: string | null
}

export const EventFact = ({ Icon, whole, children }: EventFactProps) => (
  <Stack direction="row" spacing={1} sx={{ alignItems: 'start' }}>
    <Icon sx={{ fontSize: 16 }} />
    <Typography variant="caption" color="textSecondary" sx={whole ? undefined : styleMixins.lineCamp(1)}>
      {children}
    </Typography>
  </Stack>
)

export function EventListCard({ event, sx }: { event: ListedEvent; sx?: SxProps<Theme> }) {
  const track = useTrackWithKey()
  const { id: eventId, title, thumbnail, startedAt, endedAt, dateRange, location } = event
  return (
    <Card elevation={0} sx={layerSx({ borderRadius: 2, bgcolor: 'grey.50' }, sx)}>
      <CardActionArea
        href={generatePath(routes.TavrineEventDetail, { eventId })}
        onClick={() =>
          track('click_select', {
            eventId,
            name: 'eventFes',
          })
        }
        sx={{
          height: 1,
          display: 'flex',
          flexDirection: 'column',
          alignItems: 'stretch',
          justifyContent: 'start',
        }}
      >
        <Box sx={{ height: 160, bgcolor: 'grey.100' }}>
          <CoverPicture src={thumbnail?.mediumUri} alt={title} />
        </Box>
        <Stack spacing={2} sx={{ p: 4 }}>
          {(startedAt || endedAt) && <EventStatusLabel event={event} />}
          <Typography variant="h5" component="span" sx={styleMixins.lineCamp(2)}>
            {title}
          </Typography>
          {dateRange && (
            <EventFact Icon={Icons.Calendar} whole>
              {dateRange}
            </EventFact>
          )}
          {location && <EventFact Icon={Icons.Pin}>{location.approximateAddress}</EventFact>}
        </Stack>
      </CardActionArea>
    </Card>
  )
}

export const EventListCardSkeleton = ({ width }: { width?: number | string }) => (
  <Card elevation={0} sx={{ width, borderRadius: 2 }}>
    <Skeleton variant="rectangular" height={160} />
    <Box sx={{ p: 4 }}>
      <SkeletonText variant="h5" width="10%" />
      <SkeletonText variant="h5" />
      <SkeletonText variant="small" numberOfLine={2} />
    </Box>
  </Card>
)
