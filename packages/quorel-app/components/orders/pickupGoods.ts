import type { PickupUserFragment } from '#/api/fragments/events.generated'
import { expandOwnedItemsBySku, type OwnedItem } from '#/components/items/sku'

interface PickupTicket<Held> extends Pick<PickupUserFragment, 'pickupOrder'> {
  userItems: readonly Held[] | null
}

/** What to hand over, a line a variant. The orders count, since the user may hold more than this ticket is for. */
export const pickupGoods = <Held extends OwnedItem>({ userItems, pickupOrder }: PickupTicket<Held>) =>
  expandOwnedItemsBySku(userItems).flatMap(({ item }) => {
    const ordered = pickupOrder?.find(({ itemId }) => itemId === item?.id)
    const unitId = item?.sku?.id
    const quantity = unitId
      ? ordered?.serials?.filter(({ skuId }) => skuId === unitId).length
      : ordered?.count
    if (!item || !quantity) return []
    return { key: unitId ?? item.id, item: item as NonNullable<Held['item']>, quantity }
  })
