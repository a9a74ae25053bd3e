import { useFragment } from '@apollo/client/react'
import { CollectionStatus } from '#/api/enumerations/collections'
import { useVenue } from '#/components/events/useVenue'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { EventDetailDocument, EventHeadingFragmentDoc } from './TavrineEventDetail.generated'

const type = 'eventDetail'

export const useEventDetail = createPageHook(() => {
  const { eventId = '' } = useRouteNavigation().router.query
  const { user: account } = useCurrentUser()
  const track = useTrackWithKey()
  const [tab, setTab] = useVisitState('tab', 0)

  const asked = { query: EventDetailDocument, variables: { id: eventId, filter: CollectionStatus.Published } }
  const collections = usePagedList({
    ...asked,
    list: (data) => data.event?.eventCollections,
    nextPage: (cursor) => ({ eventCollectionPageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const preSales = usePagedList({
    ...asked,
    list: (data) => data.event?.preSales,
    nextPage: (cursor) => ({ eventPreSalePageInput: { cursor } }),
    refresh: 'shared',
  })
  const page = useLoaded(collections, (data) => data.event)
  const stored = useFragment({
    fragment: EventHeadingFragmentDoc,
    from: { __typename: 'Event', id: eventId },
  })
  const event = page.data ?? (stored.complete ? stored.data : undefined)

  const venue = useVenue(event?.location, { eventId, type })

  return {
    state: {
      page,
      event,
      userId: collections.data?.user?.id,
      userCartCount: collections.data?.userCartCount ?? 0,
      collections,
      preSales,
      tab,
      venue,
    },
    actions: {
      onChangeTab: setTab,
      onClickCart: () => track('click_cart', { type, isAnonymous: account?.isAnonymous }),
    },
  }
})
