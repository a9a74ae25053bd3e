import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ConsoleEventListFragment } from '#/api/fragments/events.generated'
import { EventStatusLabel } from '#/components/events/EventStatusLabel'
import { styleMixins } from '#/components/layout/styleMixins'
import { RowPicture } from '#/components/media/RowPicture'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { EventPublishStatusChip } from '#/console/shared/events/EventPublishStatusChip'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { EventActions } from '../useEventActions'
import { useEventMenu } from '../useEventMenu'

type Props = EventActions & { event: ConsoleEventListFragment; artistId: string }

const picture = { width: 100, height: 70 }
const texts = { flex: 1, gap: 1, minWidth: 0 }

export function ConsoleEventRow({ event, artistId, ...actions }: Props) {
  const { t } = useTranslator('consoleEvents')
  const menu = useEventMenu(event, actions)
  const href = generatePath(routes.ConsoleTavrineEventDetail, { eventId: event.id })
  const own = itemsOf(event.eventCollections).filter(({ collection }) => collection?.artistId === artistId)
  return (
    <ConsoleCard link={{ href, label: event.title }} menu={menu}>
      <RowPicture src={event.thumbnail?.smallUri} {...picture} />
      <Stack sx={texts}>
        <Stack direction="row" sx={{ gap: 1, flexWrap: 'wrap' }}>
          <EventStatusLabel event={event} />
          <EventPublishStatusChip status={event.status} />
        </Stack>
        {event.aboutDateRange && (
          <Typography variant="caption" color="textSecondary">
            {t('eventDate', { date: event.aboutDateRange })}
          </Typography>
        )}
        <Typography variant="h5" component="h2" sx={styleMixins.lineCamp(2)}>
          {event.title}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {t('collection', { number: own.length })}
        </Typography>
      </Stack>
    </ConsoleCard>
  )
}

export const ConsoleEventRowSkeleton = () => (
  <ConsoleCard sx={{ minHeight: 112 }}>
    <Skeleton variant="rectangular" {...picture} />
    <Stack sx={texts}>
      <Stack direction="row" sx={{ gap: 2 }}>
        <Skeleton width="20%" />
        <Skeleton width="60%" />
      </Stack>
      <SkeletonText variant="body2" numberOfLine={2} />
    </Stack>
  </ConsoleCard>
)
