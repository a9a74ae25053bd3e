import { useEffect, useEffectEvent, useState } from 'react'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import type { EventPickupUsersOptions } from '#/schema/types.generated'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import { ConsoleTicketReceivesDocument } from './ConsoleTicketReceives.generated'
import { groupBySlot } from './groupBySlot'

export const useConsoleTicketReceives = createPageHook(() => {
  const { eventId = '', collectionId = '', type } = useRouteNavigation().router.query
  const artistId = useConsoleArtistId()
  const track = useTrackWithKey()
  const [options, setOptions] = useVisitState<EventPickupUsersOptions>('options', {
    type: 'all',
    isHistory: !!type,
  })
  const ids = { eventId, collectionId }
  const { data, items, paging, loading, reload } = usePagedList({
    query: ConsoleTicketReceivesDocument,
    variables: { ...ids, colId: collectionId, options },
    list: (data) => data.artistEventPickupUsers,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    // Whoever books belongs into their slot, on any page.
    refresh: 'inPlace',
  })
  // The heading stays while another search is on its way.
  const [collection, setCollection] = useState(data?.collection)
  if (data && data.collection !== collection) setCollection(data.collection)

  const foundNobodyWith = data && !loading && !items.length ? options : undefined
  const onNobody = useEffectEvent(() =>
    track('impression_noData', { artistId: collection?.artist?.id, eventId, name: 'pickupSearch' }),
  )
  useEffect(() => {
    if (foundNobodyWith) onNobody()
  }, [foundNobodyWith])

  const isMissing = !!paging.error && serviceFailure(paging.error).code === 'NOT_FOUND'

  return {
    state: { ids, isMissing, collection, options, buyers: { items: groupBySlot(items), paging } },
    actions: {
      onRefresh(change: EventPickupUsersOptions) {
        const next = { ...options, ...change }
        reload({ ...ids, colId: collectionId, options: next })
        setOptions(next)
      },
      onFocusSearch: () => track('click_pickupSearch', { artistId, ...ids }),
    },
  }
})
