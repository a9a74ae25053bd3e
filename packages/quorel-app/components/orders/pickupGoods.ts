import { expandOwnedItemsBySku } from '#/components/items/sku'

type Owned = NonNullable<Parameters<typeof expandOwnedItemsBySku>[0]>[number] & {
  item?: { id: string } | null
}

interface Ordered {
  itemId?: string | null
  count?: number | null
  serials?: readonly { skuId?: string | null }[] | null
}

interface PickupTicket<Held> {
  userItems?: readonly Held[] | null
  pickupOrder?: readonly Ordered[] | null
}

/** What to hand over, a line a variant. The orders count, since the user may hold more than this ticket is for. */
export const pickupGoods = <Held extends Owned>({ userItems, pickupOrder }: PickupTicket<Held>) =>
  expandOwnedItemsBySku(userItems).flatMap(({ item }) => {
    const ordered = pickupOrder?.find(({ itemId }) => itemId === item?.id)
    const unitId = item?.sku?.id
    const quantity = unitId
      ? ordered?.serials?.filter(({ skuId }) => skuId === unitId).length
      : ordered?.count
    if (!item || !quantity) return []
    return { key: unitId ?? item.id, item: item as NonNullable<Held['item']>, quantity }
  })
