import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { EventDetailFragment } from '#/api/fragments/events.generated'
import { GpsAreaModal } from '#/components/maps/GpsAreaModal'
import { LinkifiedText } from '#/components/posts/LinkifiedText'
import type { Venue } from './useVenue'

interface EventInfoSectionProps {
  event: Pick<EventDetailFragment, 'title' | 'description' | 'dateRange' | 'formattedEventTime' | 'location'>
  labels: Record<'date' | 'time' | 'venue' | 'venueMap', string>
  venue: Venue
  /** Stands under the title. */
  children?: ReactNode
}

const section = { gap: 4, p: 5, overflowWrap: 'anywhere' }
const link = { minHeight: 32, typography: 'body2', color: 'primary.main' }

const HeadedText = ({ title, children }: { title: string; children: ReactNode }) => (
  <Stack spacing={1}>
    <Typography variant="h5" component="h2">
      {title}
    </Typography>
    <Typography variant="body2" component="div" sx={{ whiteSpace: 'pre-wrap' }}>
      {children}
    </Typography>
  </Stack>
)

export function EventInfoSection({ event, labels, venue, children }: EventInfoSectionProps) {
  const { title, description, dateRange, formattedEventTime, location } = event
  return (
    <Stack component="section" sx={section}>
      <Typography variant="h2" component="h1">
        {title}
      </Typography>
      {children}
      {description && (
        <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
          <LinkifiedText>{description}</LinkifiedText>
        </Typography>
      )}
      {dateRange && <HeadedText title={labels.date}>{dateRange}</HeadedText>}
      {formattedEventTime && <HeadedText title={labels.time}>{formattedEventTime}</HeadedText>}
      {location && (
        <HeadedText title={labels.venue}>
          <Stack direction="row">
            <ButtonBase
              aria-haspopup="dialog"
              onClick={venue.onClickMap}
              sx={{ ...link, gap: 1, minWidth: 0 }}
            >
              <Icons.Pin color="primary" fontSize="small" />
              <Typography variant="body2" component="span" color="primary" noWrap>
                {location.approximateAddress}
              </Typography>
            </ButtonBase>
            {location.mapUri && (
              <ButtonBase onClick={venue.onClickMapLink} sx={{ ...link, flexShrink: 0 }}>
                （{labels.venueMap}）
              </ButtonBase>
            )}
          </Stack>
        </HeadedText>
      )}
      <GpsAreaModal
        open={venue.isMapOpen}
        onClose={venue.onCloseMap}
        title={location?.approximateAddress ?? ''}
        targetData={location}
        currentData={venue.currentLocation}
        hideAnnotation
      />
    </Stack>
  )
}

export const EventInfoSkeleton = () => (
  <Stack sx={section}>
    <SkeletonText variant="h3" />
    <div>
      <SkeletonText variant="small" numberOfLine={4} />
    </div>
    {[0, 1].map((block) => (
      <div key={block}>
        <SkeletonText variant="small" numberOfLine={2} width="25%" />
      </div>
    ))}
  </Stack>
)
