import type { PickupUserDetailFragment } from '#/api/fragments/events.generated'
import { expandOwnedItemsBySku } from '#/components/items/sku'

export type HandOverLine = ReturnType<typeof handOverLines>[number]

/** What this pick-up holds of each item and variant. The buyer may own more from other orders. */
export const handOverLines = ({ userItems, pickupOrder }: Pick<PickupUserDetailFragment, 'userItems' | 'pickupOrder'>) =>
  expandOwnedItemsBySku(userItems).flatMap(({ item }) => {
    const order = pickupOrder?.find(({ itemId }) => itemId === item?.id)
    const quantity = item?.sku ? order?.serials?.filter(({ skuId }) => skuId === item.sku?.id).length : order?.count
    return item && quantity ? { item, quantity } : []
  })
