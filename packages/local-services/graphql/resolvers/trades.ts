import { page } from '../pages.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { commentsOn } from './comments.ts'
import { newest } from './shared.ts'

const mine =
  ({ viewer }: Context, artistId?: string | null) =>
  (trade: Row<'TradeNegotiation'>) =>
    !!viewer.id &&
    trade.request?.requestedByUserId === viewer.id &&
    (!artistId || trade.artistId === artistId)

const inStatus = (status: string[] | null | undefined) => (row: { status?: string | null }) =>
  !status?.length || status.includes(row.status ?? '')

export const trades: Resolvers = {
  Query: {
    tradeNegotiation: (_, { id }, { store }) => store.get('TradeNegotiation', id) ?? null,
    artistTradeNegotiations: (_, { artistId, pageInput }, { store }) =>
      page(
        store.filter('TradeNegotiation', (trade) => trade.artistId === artistId).sort(newest('createdAt')),
        pageInput,
      ),
    tradeNegotiationsMyRequests: (_, { artistId, status, pageInput }, context) =>
      page(
        context.store.filter('TradeNegotiation', mine(context, artistId)).filter(inStatus(status)),
        pageInput,
      ),
    tradeMyCandidates: (_, { artistId, pageInput }, { store, viewer }) =>
      page(
        store
          .filter('TradeNegotiation', (trade) => !artistId || trade.artistId === artistId)
          .flatMap((trade) =>
            (trade.candidates ?? [])
              .filter(({ userId }) => !!viewer.id && userId === viewer.id)
              .map((candidate) => ({ ...candidate, __typename: 'TradeCandidate', tradeNegotiation: trade })),
          ),
        pageInput,
      ),
    resaleItem: (_, { id }, { store }) => store.get('ResaleItem', id) ?? null,
    resaleItemsByUser: (_, { status, pageInput }, { store, viewer }) =>
      page(viewer.role === 'fan' ? store.all('ResaleItem').filter(inStatus(status)) : [], pageInput),
    itemResaleRaffleUser: (_, { raffleId }, { store }) => store.get('ItemResaleRaffleUser', raffleId) ?? null,
    itemResaleRaffleUsers: (_, { status, pageInput }, { store, viewer }) =>
      page(
        viewer.role === 'fan' ? store.all('ItemResaleRaffleUser').filter(inStatus(status)) : [],
        pageInput,
      ),
  },

  TradeNegotiation: {
    comments: (trade, { pageInput }, context) => page(commentsOn(trade.id, context), pageInput),
  },
}
