import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook, type ViewProps } from '#/components/page'
import { useItemSwitches } from '#/console/shared/items/useItemSwitches'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useDeleteItem } from '../useDeleteItem'
import { ConsoleItemDetailDocument, type ConsoleItemDetailQuery } from './ConsoleItemDetail.generated'
import { useTicketMarking } from './useTicketMarking'

export type DetailItem = NonNullable<ConsoleItemDetailQuery['item']>

export const ticketFilters = { general: undefined, used: { ticketUsed: true }, unused: { ticketUsed: false } }
export type TicketFilter = keyof typeof ticketFilters

export const useConsoleItemDetail = createPageHook(() => {
  const { router, location } = useRouteNavigation()
  const { itemId = '', ticketOpen } = router.query
  const artistId = useConsoleArtistId()
  const deleteItem = useDeleteItem(routes.ConsoleItems)

  // The list of its tickets brings it up to date.
  const query = useQuery(ConsoleItemDetailDocument, {
    variables: { id: itemId },
    fetchPolicy: 'cache-first',
    nextFetchPolicy: 'cache-first',
  })
  const item = useLoaded(query, (data) => data.item)
  // Apart from the item, which stays on screen while another filter loads. Without a filter both are one request.
  const [ticketFilter, setTicketFilter] = useState<TicketFilter>('general')
  const serials = usePagedList({
    query: ConsoleItemDetailDocument,
    variables: { id: itemId, filter: ticketFilters[ticketFilter] },
    list: (data) => data.item?.serials,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })

  // The reader stays open on its way to a neighbouring story.
  const { isReading = false } = (location.state ?? {}) as { isReading?: boolean }
  const [isPlaying, setPlaying] = useVisitState('playing', isReading)
  const opensWithSheet = ticketOpen === 'true'
  const [isTicketSheetOpen, setTicketSheetOpen] = useState(opensWithSheet)

  return {
    state: { artistId, item, serials, ticketFilter, isPlaying, isTicketSheetOpen },
    actions: {
      ...useItemSwitches(),
      onRemove: () => deleteItem(itemId),
      onPlay: () => setPlaying(true),
      onClosePlayer: () => setPlaying(false),
      onOpenTicketSheet: () => setTicketSheetOpen(true),
      onCloseTicketSheet: () => (opensWithSheet ? router.goBack() : setTicketSheetOpen(false)),
      onFilterTicket: (filter: TicketFilter) => setTicketFilter(filter),
      onToggleTicketUsed: useTicketMarking(itemId, item.data?.collection),
    },
  }
})

export type ConsoleItemDetailProps = ViewProps<typeof useConsoleItemDetail>
