export type ResaleItemStatus = (typeof ResaleItemStatus)[keyof typeof ResaleItemStatus]
export const ResaleItemStatus = {
  Open: '10_open',
  Matched: '20_matched',
  NoMatched: '30_no_match',
  Sold: '40_sold',
  Paid: '50_paid',
  Canceled: '60_canceled',
} as const

export type ResaleRaffleUserStatus = (typeof ResaleRaffleUserStatus)[keyof typeof ResaleRaffleUserStatus]
export const ResaleRaffleUserStatus = {
  Win: '10_win',
  Applied: '20_applied',
  Invalid: '30_invalid',
  Canceled: '40_canceled',
  Lost: '50_lost',
  Purchased: '60_purchased',
} as const
