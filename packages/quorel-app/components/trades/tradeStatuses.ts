import { chipColors } from '#/components/chips/Label'
import type { TextKeys } from '#/i18n/textKeys.generated'
import type { TradeNegotiationStatus } from '#/schema/types.generated'

interface TradeStatusLook {
  badge?: { text: TextKeys['myTrade']; colors: { color: string; bgcolor: string } }
  /** Over one of the user's own trades; `sentTitle` where the one who asked reads something else. */
  myTitle: TextKeys['myTradeDetail']
  sentTitle?: TextKeys['myTradeDetail']
  /** Over anybody's trade. */
  title: TextKeys['userTradeDetail'] | 'error'
}

export const tradeStatuses: Record<TradeNegotiationStatus, TradeStatusLook> = {
  in_progress: {
    badge: { text: 'inProgress', colors: chipColors.primary },
    myTitle: 'inProgressReceiveTitle',
    sentTitle: 'inProgressSendTitle',
    title: 'in_progress',
  },
  dropped: { badge: { text: 'dropped', colors: chipColors.grey }, myTitle: 'droppedTitle', title: 'dropped' },
  broken_off: {
    badge: { text: 'brokenOff', colors: chipColors.grey },
    myTitle: 'broken_offTitle',
    title: 'broken_off',
  },
  agreed: {
    badge: { text: 'agreed', colors: chipColors.secondary },
    myTitle: 'agreedTitle',
    title: 'agreed',
  },
  completed: { myTitle: 'completedTitle', title: 'completed' },
  error: { myTitle: 'errorTitle', title: 'error' },
}
