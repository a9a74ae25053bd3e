import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { formatInJapan } from '#/i18n/japanTime'
import { now } from '#/shell/data/clock'
import { useLoaded } from '#/shell/data/useLoaded'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import { ArtistSearchDocument } from '../ArtistSearch/ArtistSearch.generated'
import { MonthlyEventsByArtistDocument } from './ArtistEvents.generated'
import { groupByDay } from './eventDays'

export const useArtistEvents = createPageHook(() => {
  const artistId = useArtistId()
  const track = useTrackWithKey()
  const [month, setMonth] = useVisitState('month', formatInJapan(now(), 'YYYYMM'))

  const query = useQuery(MonthlyEventsByArtistDocument, { variables: { id: artistId, artistId, month } })
  const { data, error } = useLoaded(query)
  const user = useQuery(ArtistSearchDocument).data?.user
  // A stored month waits for the service too.
  const loading = query.loading || !data
  const events = loading ? undefined : data?.monthlyEventsByArtist
  const days = useMemo(() => groupByDay(events ?? [], month), [events, month])

  return {
    state: {
      tab: useArtistTab({ artist: (data ?? query.previousData)?.artist, user }),
      month,
      days,
      loading,
      error,
    },
    actions: {
      onFetch: setMonth,
      onSelect(eventId: string) {
        track('click_select', { eventId, name: 'eventFes' })
      },
    },
  }
})
