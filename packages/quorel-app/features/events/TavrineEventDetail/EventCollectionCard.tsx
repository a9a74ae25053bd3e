import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { EventDetailCollectionBoxFragment } from '#/api/fragments/events.generated'
import { EventPickupChip } from '#/components/events/EventPickupChip'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'

const card = { borderRadius: 2, bgcolor: 'grey.50' }
const row = { alignItems: 'center' }

export function EventCollectionCard({
  eventCollection,
}: {
  eventCollection: EventDetailCollectionBoxFragment
}) {
  const { t } = useTranslator('eventDetail')
  const track = useTrackWithKey()
  const { collection } = eventCollection
  const artist = collection?.artist
  const params = {
    eventId: eventCollection.eventId ?? '#',
    collectionId: eventCollection.collectionId ?? collection?.id ?? '#',
  }
  return (
    <Card elevation={0} sx={card}>
      <CardActionArea
        href={generatePath(routes.TavrineEventCollectionDetail, params)}
        onClick={() => track('click_select', { ...params, artistId: artist?.id, name: 'eventCollection' })}
      >
        <Box sx={{ height: 160, bgcolor: 'grey.100' }}>
          <CoverPicture src={collection?.thumbnail?.uri} alt={collection?.title} />
        </Box>
        <Stack spacing={2} sx={{ p: 4 }}>
          <Stack direction="row" sx={row}>
            <EventPickupChip isEventPickup={collection?.isEventPickup} />
            <Typography variant="caption" color="textSecondary">
              {t('itemCount', { count: collection?.itemCount ?? 0 })}
            </Typography>
          </Stack>
          <Typography variant="h5" component="span" sx={styleMixins.lineCamp(2)}>
            {collection?.title}
          </Typography>
          <Stack direction="row" spacing={2} sx={row}>
            <Avatar src={artist?.avatar?.uri ?? undefined} alt="" sx={{ width: 24, height: 24 }} />
            <Typography variant="caption" noWrap>
              {artist?.displayName}
            </Typography>
          </Stack>
        </Stack>
      </CardActionArea>
    </Card>
  )
}

export const EventCollectionCardSkeleton = () => (
  <Card elevation={0} sx={card}>
    <Skeleton variant="rectangular" height={160} />
    <Stack spacing={2} sx={{ p: 4 }}>
      <SkeletonText variant="caption" width="20%" />
      <SkeletonText variant="h5" />
      <Stack direction="row" spacing={2} sx={row}>
        <Skeleton variant="circular" width={24} height={24} />
        <SkeletonText variant="caption" width="30%" />
      </Stack>
    </Stack>
  </Card>
)
