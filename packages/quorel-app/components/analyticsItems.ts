/** The values that purchases carry in their analytics events. */
export const analyticsItemCategory = {
  prepaidPoint: 'prepaid_point',
  gachaTicket: 'gacha_ticket',
  storeItem: 'store_item',
  preSaleItem: 'preSale_item',
} as const

export const analyticsItemListId = {
  purchasablePrepaidPointList: 'purchasable_prepaid_point_list',
} as const
