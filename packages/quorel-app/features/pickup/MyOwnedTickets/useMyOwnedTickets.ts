import { useEffect } from 'react'
import { UserPickupTicketFilter } from '#/api/enumerations/events'
import { PickupUsersByEventDocument } from '#/api/operations/owned-items.generated'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'

const name = 'eventPickup'

function usePickupTickets(isHistory: boolean) {
  const { eventId = '' } = useRouteNavigation().router.query
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const [type, setType] = useVisitState<UserPickupTicketFilter>('type', UserPickupTicketFilter.All)
  const { items, paging, data, loading, error } = usePagedList({
    query: PickupUsersByEventDocument,
    variables: { eventId, options: { type, isHistory } },
    list: (data) => data.pickupUsersByEvent,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })

  const emptyList = !isHistory && data && !loading && !error && !items.length ? type : undefined
  useEffect(() => {
    if (emptyList) track('impression_noData', { artistId: '', eventId, name })
  }, [emptyList, eventId, track])

  return {
    state: { eventId, isHistory, type, event: items[0]?.event, tickets: items, paging },
    actions: {
      onFilter: setType,
      onSelect: ({ event, eventCollection }: (typeof items)[number]) =>
        void analytics?.track('click_select', {
          artistId: eventCollection?.collection?.artistId,
          eventId: event?.id,
          collectionId: eventCollection?.collection?.id,
          name,
        }),
    },
  }
}

export const useMyOwnedTickets = createPageHook(() => usePickupTickets(false))
export const useMyOwnedTicketsHistory = createPageHook(() => usePickupTickets(true))
