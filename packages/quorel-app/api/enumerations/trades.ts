import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type TradeNegotiationStatus = Schema.TradeNegotiationStatus
export const TradeNegotiationStatus = {
  InProgress: 'in_progress',
  BrokenOff: 'broken_off',
  Dropped: 'dropped',
  Agreed: 'agreed',
  Completed: 'completed',
  Error: 'error',
} as const satisfies Members<TradeNegotiationStatus>

export type TradeCandidateNegotiationStatus = Schema.TradeCandidateNegotiationStatus
export const TradeCandidateNegotiationStatus = {
  InProgress: 'in_progress',
  Rejected: 'rejected',
  Accepted: 'accepted',
  Expired: 'expired',
  Dropped: 'dropped',
} as const satisfies Members<TradeCandidateNegotiationStatus>
