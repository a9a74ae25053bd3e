import { createPageHook } from '#/components/page'
import { receivedTrades } from '#/components/trades/tradeLists'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useCurrentUser } from '#/shell/session/session'
import { FetchNewMyTradeDocument, MyRequestsDocument, MyTradeDocument } from './MyTrade.generated'
import { type TradeFilter, tradeStatusFilters } from './tradeStatusFilters'

type View = { tab: number; filter: TradeFilter }

const receivedTab = 0
const nextPage = (cursor: string) => ({ pageInput: { cursor } })

const twin = {
  query: FetchNewMyTradeDocument,
  variables: { pageInput: { limit: 30 } },
  fields: [{ ...receivedTrades, listArguments: {} }],
}

export const useMyTrade = createPageHook(() => {
  const { user } = useCurrentUser()
  const [view, setView] = useVisitState<View>('view', { tab: receivedTab, filter: 'all' })
  const isReceived = view.tab === receivedTab
  const { candidate: status, request: requestStatus } = tradeStatusFilters[view.filter]

  const received = usePagedList({
    query: MyTradeDocument,
    variables: { status },
    list: (data) => data.tradeMyCandidates,
    nextPage,
    // The twin only adds: what has ended would stay among the open ones.
    refresh: status ? 'inPlace' : twin,
    skip: !isReceived,
  })
  const requested = usePagedList({
    query: MyRequestsDocument,
    variables: { status: requestStatus },
    list: (data) => data.tradeNegotiationsMyRequests,
    nextPage,
    refresh: 'inPlace',
    skip: isReceived,
  })

  function show(next: View) {
    setView(next)
    const { candidate, request } = tradeStatusFilters[next.filter]
    if (next.tab === receivedTab) received.reload({ status: candidate })
    else requested.reload({ status: request })
  }

  const trades = isReceived ? received.items.flatMap((node) => node.tradeNegotiation ?? []) : requested.items

  return {
    state: {
      ...view,
      myUserId: user?.uid,
      // A stored list still holds a trade that the other party has ended, or whose answer was lost.
      trades: trades.filter(({ status }) => view.filter !== 'duringTrading' || status === 'in_progress'),
      paging: (isReceived ? received : requested).paging,
    },
    actions: {
      onChangeSegment: (tab: number) => show({ tab, filter: 'all' }),
      onChangeStatus: (filter: TradeFilter) => show({ ...view, filter }),
    },
  }
})
