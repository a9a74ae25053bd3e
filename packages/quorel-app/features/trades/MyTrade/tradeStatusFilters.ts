import type { TradeCandidateNegotiationStatus, TradeNegotiationStatus } from '#/schema/types.generated'

export type TradeFilter = 'all' | 'duringTrading' | 'success' | 'failure'

/** Received trades go by the user's own answer, requested ones by the state of the whole negotiation. */
export const tradeStatusFilters: Record<
  TradeFilter,
  { candidate?: TradeCandidateNegotiationStatus[]; request?: TradeNegotiationStatus[] }
> = {
  all: {},
  duringTrading: { candidate: ['in_progress'], request: ['in_progress'] },
  success: { candidate: ['accepted'], request: ['agreed'] },
  failure: { candidate: ['rejected', 'dropped', 'expired'], request: ['broken_off', 'dropped'] },
}
