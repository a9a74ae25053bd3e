import type { ItemBoxFragment } from '#/api/fragments/items.generated'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { currentPlatform } from '#/shell/device/platform'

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

/** An item of a store list, as the lists' events carry it; pages count from 1. */
export const storeItemEntry = (
  { id, title, type, price }: Partial<Pick<ItemBoxFragment, 'id' | 'title' | 'type' | 'price'>>,
  { page, artistId }: { page: number; artistId?: string | null },
) => ({
  item_id: id,
  item_name: title,
  item_category: analyticsItemCategory.storeItem,
  item_category2: type,
  item_category3: currentPlatform(),
  item_category4: page,
  item_category5: artistId,
  price,
})

/** How the events of a store's items name their list. */
export const storeListOf = (artistId: string) => ({
  item_list_id: `artist_store_list_${artistId}`,
  item_list_name: 'Artist Store Items',
})

export const checkoutError = (artistId: string, error: unknown) => ({
  artistId,
  error: (error as Error | undefined)?.name,
  errorCode: serviceFailure(error).errorCode ?? '',
})
