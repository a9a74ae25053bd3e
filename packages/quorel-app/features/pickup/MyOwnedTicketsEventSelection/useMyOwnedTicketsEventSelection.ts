import { useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { PickupUserEventsDocument } from './MyOwnedTicketsEventSelection.generated'

export const useMyOwnedTicketsEventSelection = createPageHook(() => {
  const { data, items, paging } = usePagedList({
    query: PickupUserEventsDocument,
    variables: {},
    list: (data) => data.pickupUserEvents,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })
  const { viewer } = useArtistTab(data)
  return { state: { viewer, events: items, paging }, actions: {} }
})
