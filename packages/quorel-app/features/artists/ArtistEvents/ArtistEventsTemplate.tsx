import Box from '@mui/material/Box'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { EventDayRow, EventDaySkeleton, eventCardClassName } from './EventDayRow'
import { EventsCalendar } from './EventsCalendar'
import type { useArtistEvents } from './useArtistEvents'

export function ArtistEventsTemplate({ state, onFetch, onSelect }: ViewProps<typeof useArtistEvents>) {
  const { t } = useTranslator('artistEvents')
  const { days } = state
  return (
    // The calendar keeps the list in place itself when it unfolds.
    <ArtistTabPage {...state.tab} margin title={t('title')} sx={{ overflowAnchor: 'none' }}>
      <EventsCalendar
        dates={days.map(({ date }) => date)}
        month={state.month}
        onFetch={onFetch}
        className={eventCardClassName}
      />
      <FailureLine error={state.error} />
      {state.loading ? (
        <Repeated times={3} spacing={0}>
          <EventDaySkeleton />
        </Repeated>
      ) : days.length ? (
        // The space at the end lets the last day reach the top.
        <Box sx={{ pb: 'calc(100dvh - 220px)' }}>
          {days.map((day) => (
            <EventDayRow key={day.date} {...day} onSelect={onSelect} />
          ))}
        </Box>
      ) : (
        <EmptyMessage>{t('eventEmpty')}</EmptyMessage>
      )}
    </ArtistTabPage>
  )
}
