import type { DrawnTrade } from './TradeSummary'

type Parties = Pick<DrawnTrade, 'request' | 'candidates'>

type TradeRole = 'requester' | 'candidate' | 'onlooker'

/** Whoever isn't known to be one of the two parties only looks on. */
export function tradeRole(trade: Parties | null | undefined, userId?: string | null): TradeRole {
  if (!userId) return 'onlooker'
  if (userId === trade?.request?.requestedByUser?.id) return 'requester'
  return userId === trade?.candidates?.[0]?.user?.id ? 'candidate' : 'onlooker'
}
