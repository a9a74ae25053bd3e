import { EventFilter } from '#/api/enumerations/events'
import { EventListFragmentDoc } from '#/api/fragments/events.generated'
import { setCurrentArtist, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { EventsDocument, FetchNewEventsDocument } from './TavrineEvents.generated'

const variables = {
  artistId: runtimeConfig.artistId,
  filter: EventFilter.All,
  isStandalone: runtimeConfig.applicationType === 'standalone',
}

export const useEvents = createPageHook(() => {
  const { data, items, paging } = usePagedList({
    query: EventsDocument,
    variables,
    list: (data) => data.events,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: {
      query: FetchNewEventsDocument,
      variables,
      fields: [{ fieldName: 'events', fragment: EventListFragmentDoc, fragmentName: 'EventList' }],
      onCompleted: setCurrentArtist,
    },
  })
  const { viewer } = useArtistTab(data)
  return { state: { viewer, events: items, paging }, actions: {} }
})
