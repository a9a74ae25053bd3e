import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import dayjs from 'dayjs'
import { Icons, SkeletonText } from 'quorel-ui'
import type { MonthlyEventsByArtistFragment } from '#/api/fragments/events.generated'
import { EventFact } from '#/components/events/EventListCard'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { generatePath, routes } from '#/shell/navigation/routes'

export const eventCardClassName = 'eventCard'

interface EventDayRowProps {
  date: string
  events: readonly MonthlyEventsByArtistFragment[]
  onSelect: (eventId: string) => void
}

// The upper space is more than the part of the top row that lies under the calendar.
const row = { display: 'flex', gap: 2, pt: 7 }

export const EventDayRow = ({ date, events, onSelect }: EventDayRowProps) => (
  <Box component="section" className={eventCardClassName} sx={row}>
    <Typography
      variant="h6"
      component="h2"
      noWrap
      sx={{ minWidth: 57, '&:lang(en)': { minWidth: 66 }, flexShrink: 0 }}
    >
      {dayjs(date).format('D(ddd)')}
    </Typography>
    <Stack spacing={3} sx={{ flex: 1, minWidth: 0 }}>
      {events.map(({ id, title, thumbnail, dateRange, location }) => (
        <ButtonBase
          key={id}
          href={generatePath(routes.TavrineEventDetail, { eventId: id })}
          onClick={() => onSelect(id)}
          sx={{ gap: 3, alignItems: 'start', borderRadius: 2 }}
        >
          <Box sx={{ flex: '0 0 68px', height: 68, borderRadius: 2, bgcolor: 'grey.100' }}>
            <CoverPicture src={thumbnail?.mediumUri} alt={title} />
          </Box>
          <Stack spacing="2px" sx={{ flex: 1, minWidth: 0 }}>
            <Typography variant="h6" component="span" sx={styleMixins.lineCamp(2)}>
              {title}
            </Typography>
            {dateRange && (
              <EventFact Icon={Icons.Calendar} whole>
                {dateRange.replaceAll('（', '(').replaceAll('）', ')')}
              </EventFact>
            )}
            {location && <EventFact Icon={Icons.Pin}>{location.approximateAddress}</EventFact>}
          </Stack>
        </ButtonBase>
      ))}
    </Stack>
  </Box>
)

export const EventDaySkeleton = () => (
  <Box sx={row}>
    <Skeleton variant="rectangular" width={85} height={68} sx={{ borderRadius: 2 }} />
    <Stack sx={{ flex: 1, height: 68, justifyContent: 'space-between' }}>
      <SkeletonText variant="small" numberOfLine={3} lastWidth="60%" />
    </Stack>
  </Box>
)
