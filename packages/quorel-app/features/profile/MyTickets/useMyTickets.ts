import { useState } from 'react'
import { EventHeldStatus } from '#/api/enumerations/events'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { hasTickets, heldTickets } from '../heldTickets'
import { MyTicketsDocument } from './MyTickets.generated'

export const useMyTickets = createPageHook(() => {
  const [filter, setFilter] = useVisitState<EventHeldStatus>('filter', EventHeldStatus.All)
  const events = usePagedList({
    query: MyTicketsDocument,
    variables: { filter },
    list: (data) => data.myPreSaleEvents,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: hasTickets,
    // In front of the stored ones, new tickets alone would leave those that were sold on.
    refresh: 'inPlace',
  })

  // The tab bar keeps its badges while another filter is fetched.
  const answered = events.data?.user
  const [user, setUser] = useState(answered)
  if (answered && answered !== user) setUser(answered)

  return {
    state: { filter, tickets: heldTickets(events.items), paging: events.paging, user },
    actions: {
      onFilter(next: EventHeldStatus) {
        setFilter(next)
        events.reload({ filter: next })
      },
    },
  }
})
