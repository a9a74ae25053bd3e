import type { ApolloCache } from '@apollo/client'
import { type TradeBoxFragment, TradeBoxFragmentDoc } from '#/api/fragments/trades.generated'
import type { RefreshedField } from '#/shell/data/refreshOnReturn'

export const tradeBox = { fragment: TradeBoxFragmentDoc, fragmentName: 'TradeBox' }

/** For a twin: the requests that others made of the user, whose entries only wrap their negotiation. */
export const receivedTrades: RefreshedField = {
  fieldName: 'tradeMyCandidates',
  generateNode: (
    cache: ApolloCache,
    { tradeNegotiation: data }: { tradeNegotiation: TradeBoxFragment | null },
  ) =>
    data
      ? { __typename: 'TradeCandidate', tradeNegotiation: cache.writeFragment({ ...tradeBox, data }) }
      : undefined,
  uniqByKey: 'node.tradeNegotiation.__ref',
}
