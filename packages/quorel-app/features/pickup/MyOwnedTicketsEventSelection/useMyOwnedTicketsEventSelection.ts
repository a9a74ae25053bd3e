import { useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { PickupUserEventsDocument } from './MyOwnedTicketsEventSelection.generated'

const { artistId, applicationType } = runtimeConfig

export const useMyOwnedTicketsEventSelection = createPageHook(() => {
  const { data, items, paging } = usePagedList({
    query: PickupUserEventsDocument,
    variables: { artistId, isStandalone: applicationType === 'standalone' },
    list: (data) => data.pickupUserEvents,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const { viewer } = useArtistTab(data)
  return { state: { viewer, events: items, paging }, actions: {} }
})
