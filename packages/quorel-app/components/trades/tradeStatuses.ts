import type { TextKeys } from '#/i18n/textKeys.generated'
import type { TradeNegotiationStatus } from '#/schema/types.generated'

interface TradeStatusLook {
  badge?: { text: TextKeys['myTrade']; bgcolor: string }
}

export const tradeStatuses: Record<TradeNegotiationStatus, TradeStatusLook> = {
  in_progress: { badge: { text: 'inProgress', bgcolor: 'primary.main' } },
  dropped: { badge: { text: 'dropped', bgcolor: 'grey.400' } },
  broken_off: { badge: { text: 'brokenOff', bgcolor: 'grey.400' } },
  agreed: { badge: { text: 'agreed', bgcolor: 'secondary.main' } },
  completed: {},
  error: {},
}
