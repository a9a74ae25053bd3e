import { useState } from 'react'
import { EventFilter } from '#/api/enumerations/events'
import { ConsoleEventListFragmentDoc } from '#/api/fragments/events.generated'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { usePagedList } from '#/shell/data/usePagedList'
import { useEventActions } from '../useEventActions'
import { ConsoleEventsDocument } from './ConsoleTavrineEvents.generated'

export const useConsoleEvents = createPageHook(() => {
  const [filter, setFilter] = useState<EventFilter>(EventFilter.All)
  const events = usePagedList({
    query: ConsoleEventsDocument,
    variables: { filter },
    list: (data) => data.artistEvents,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: {
      query: ConsoleEventsDocument,
      variables: { filter: EventFilter.All },
      fields: [
        {
          fieldName: 'artistEvents',
          fragment: ConsoleEventListFragmentDoc,
          fragmentName: 'ConsoleEventList',
        },
      ],
    },
  })
  return {
    state: { events, filter, artistId: useConsoleArtistId() },
    actions: {
      ...useEventActions(),
      onFilter(next: EventFilter) {
        if (next === filter) return
        events.reload({ filter: next })
        setFilter(next)
      },
    },
  }
})
