import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import { EventStatusLabel } from '#/components/events/EventStatusLabel'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { RowPicture } from '#/components/media/RowPicture'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { DetailCollection } from './useConsoleCollectionDetail'

type Props = { event: NonNullable<DetailCollection['event']> }

/** With the button that opens it. */
export function CollectionEventListDrawer({ event }: Props) {
  const { t } = useTranslator('consoleCollectionDetail')
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Button variant="outlined" onClick={() => setOpen(true)} sx={{ mt: 2 }}>
        {t('eventListNum')}
      </Button>
      <BottomSheetModal fitContent open={open} onClose={close}>
        <ModalHeader title={t('eventList')} onClose={close} />
        <Box sx={{ p: 5, pb: `calc(32px + ${safeAreaInsets.safeAreaBottom})` }}>
          <CollectionEventCard event={event} />
        </Box>
      </BottomSheetModal>
    </>
  )
}

function CollectionEventCard({ event }: Props) {
  const { t } = useTranslator('consoleCollectionDetail')
  const href = generatePath(routes.ConsoleTavrineEventDetail, { eventId: event.id })
  return (
    <ConsoleCard link={{ href, label: event.title }}>
      <RowPicture src={event.thumbnail?.uri} width={100} height={66} />
      <Stack sx={{ flex: 1, minWidth: 0, alignItems: 'start', gap: 1 }}>
        <EventStatusLabel event={event} />
        <Typography variant="caption" color="textSecondary">
          {t('date', { date: event.dateRange ?? '' })}
        </Typography>
        <Typography variant="h6" component="h3" noWrap sx={{ maxWidth: 1 }}>
          {event.title}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {t('collection', { number: event.eventCollections?.edges?.length ?? 0 })}
        </Typography>
      </Stack>
    </ConsoleCard>
  )
}
