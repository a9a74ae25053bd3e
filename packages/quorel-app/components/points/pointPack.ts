import type { PurchasablePrepaidPointDetailFragment } from '#/api/fragments/store.generated'
import { analyticsItemCategory, analyticsItemListId } from '#/shell/services/analyticsItems'

export type PointPack = PurchasablePrepaidPointDetailFragment

/** A pack as the events of lists and purchases carry it. */
export const packEntry = ({ prepaidPointId, metadata, price }: PointPack) => ({
  item_category: analyticsItemCategory.prepaidPoint,
  item_category2: prepaidPointId,
  item_category3: metadata?.platform,
  item_list_name: analyticsItemListId.purchasablePrepaidPointList,
  item_id: metadata?.id,
  item_name: metadata?.id,
  price,
  quantity: 1,
})

/** A pack as the events of taps name it. */
export const packIds = ({ metadata, prepaidPointId }: PointPack) => ({
  productId: metadata?.id,
  prepaidPointId,
})
