import type { SkuTagFragment } from '#/api/fragments/items.generated'
import type { PortfolioSkuFragment } from '#/api/fragments/owned-items.generated'
import { formatAmount } from '#/shell/data/amounts'
import { type Connection, itemsOf } from '#/shell/data/connection'

type Maybe<Value> = Value | null | undefined

/** An answer has the pictures, and their sizes, that its screen shows. */
type Pictured = Pick<SkuTagFragment, 'id'> & { thumbnail?: object | null }

interface SkuItem extends Pick<SkuTagFragment, 'id'> {
  sku: Pictured | null
  skuSettings: { units: readonly Pictured[] | null } | null
  thumbnail?: { front: object | null } | null
}

type Priced = Pick<SkuTagFragment, 'price'>

export interface OwnedItem extends Pick<PortfolioSkuFragment, 'number'> {
  item: SkuItem | null
  serials: readonly { serial: { sku: Pick<SkuTagFragment, 'id'> | null } | null }[] | null
}

/** A line of a cart, an order or a purchase that is still to be paid. Not every answer brings the prices. */
export interface CartEntry {
  count: number | null
  item: (Pick<SkuItem, 'id' | 'thumbnail'> & Partial<Priced>) | null
  skus:
    | readonly ({
        skuId: string | null
        count: number | null
        sku: (Pictured & Partial<Priced>) | null
      } | null)[]
    | null
}

/** The same line for the unit that was chosen, if any. */
export type UnitEntry<Entry extends CartEntry> = Omit<Entry, 'item'> & {
  totalPrice?: number | null
  item:
    | (Omit<NonNullable<Entry['item']>, 'sku'> & {
        sku: NonNullable<NonNullable<Entry['skus']>[number]>['sku']
      })
    | null
}

export const toSkuUrlId = (unitId: string) => unitId.replace(':', '-')

export const fromSkuUrlId = (urlId: Maybe<string>) => (urlId ?? '').replace('-', ':')

/** Takes the service's form as well as that of an address, from which not every id reads back. */
export const namesUnit = (skuId: string, unit: Maybe<{ id: string }>) =>
  !!unit && (unit.id === skuId || toSkuUrlId(unit.id) === skuId)

/** The item as that unit of it, with the unit's picture on its front. */
function withUnit<Item extends Pick<SkuItem, 'thumbnail'>>(item: Item, unit: Maybe<Pictured>): Item {
  const front = { ...item.thumbnail?.front, ...unit?.thumbnail }
  return { ...item, sku: unit, thumbnail: { ...item.thumbnail, front } }
}

export function applySkuToItem<Item extends Maybe<SkuItem>>(item: Item, skuId: Maybe<string>): Item {
  if (!item?.skuSettings || !skuId) return item
  return withUnit(item, item.skuSettings.units?.find((unit) => namesUnit(skuId, unit)) ?? item.sku)
}

/** By itself an item shows its first unit, of which its holder may have none. */
function withHeldUnit<Owned extends OwnedItem>(owned: Owned): Owned {
  const units = new Set(owned.serials?.map(({ serial }) => serial?.sku?.id))
  const [unitId] = units
  return units.size === 1 && unitId ? { ...owned, item: applySkuToItem(owned.item, unitId) } : owned
}

export function applySkuToOwnedItem<Owned extends OwnedItem>(
  owned: Maybe<Owned>,
  skuId: Maybe<string>,
): Owned | null {
  if (!owned) return null
  if (!skuId) return withHeldUnit(owned)
  const serials = owned.serials?.filter(({ serial }) => namesUnit(skuId, serial?.sku)) ?? owned.serials
  return { ...owned, serials, number: serials?.length, item: applySkuToItem(owned.item, skuId) }
}

/** One entry for each unit of which copies are held. */
const heldUnits = <Owned extends OwnedItem>(owned: Owned): Owned[] =>
  (owned.item?.skuSettings?.units ?? []).flatMap((unit) => {
    const serials = owned.serials?.filter(({ serial }) => serial?.sku?.id === unit.id) ?? []
    if (!owned.item || !serials.length) return []
    return { ...owned, serials, number: serials.length, item: withUnit(owned.item, unit) }
  })

export function expandOwnedItemEdgesBySku<Owned extends OwnedItem>(
  list: Maybe<Connection<Owned | Record<PropertyKey, never>>>,
) {
  if (!list) return null
  const entries = (itemsOf(list) as Owned[]).flatMap((owned) => {
    if (owned.item?.skuSettings?.units?.length) return heldUnits(owned)
    return owned.number ? owned : []
  })
  return { ...list, edges: entries.map((node) => ({ node })) }
}

/** For the pick-up, where every entry keeps all serials of its item. */
export const expandOwnedItemsBySku = <Owned extends OwnedItem>(list: Maybe<readonly Owned[]>): Owned[] =>
  (list ?? []).flatMap((owned) =>
    owned.item?.skuSettings?.units?.length
      ? heldUnits(owned).map((entry) => ({ ...entry, serials: owned.serials }))
      : [owned],
  )

export const expandCartEntriesBySku = <Entry extends CartEntry>(entries: Maybe<readonly Entry[]>) =>
  (entries?.flatMap((entry) => {
    if (!entry.skus?.length) return [entry]
    const { item } = entry
    return entry.skus.map((line) =>
      line
        ? {
            ...entry,
            count: line.count,
            totalPrice: (line.count ?? 0) * (line.sku?.price ?? item?.price ?? 0),
            item: item && withUnit(item, line.sku),
          }
        : entry,
    )
  }) ?? null) as UnitEntry<Entry>[] | null

/** A unit's own price wins over the item's, also when it is 0. */
export function getSkuAwarePrice(item: Maybe<Priced & { sku?: Maybe<Priced> }>) {
  const price = item?.sku?.price ?? item?.price ?? 0
  return { price, formattedPrice: formatAmount(price) }
}

/** The item as it was paid once: its present price, and that of its unit, may be another. */
export const atPrice = <Item extends Maybe<Partial<Priced> & { sku?: Maybe<Partial<Priced>> }>>(
  item: Item,
  price: number,
): Item => item && { ...item, price, sku: item.sku && { ...item.sku, price } }
