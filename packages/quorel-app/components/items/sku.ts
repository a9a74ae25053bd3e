import type { SkuTagFragment } from '#/api/fragments/items.generated'

type Maybe<Value> = Value | null | undefined

interface Unit {
  id: string
  price?: number | null
  formattedPrice?: string | null
  thumbnail?: object | null
}

interface SkuItem {
  price?: number | null
  formattedPrice?: string | null
  sku?: Unit | null
  skuSettings?: { units?: readonly Unit[] | null } | null
  thumbnail?: { front?: object | null } | null
}

type Priced = Pick<SkuTagFragment, 'price'> & Partial<Pick<SkuTagFragment, 'formattedPrice'>>

interface OwnedItem {
  number?: number | null
  item?: SkuItem | null
  serials?: readonly { serial?: { sku?: { id: string } | null } | null }[] | null
}

interface CartEntry {
  count?: number | null
  item?: SkuItem | null
  skus?: readonly Maybe<{ count?: number | null; sku?: Unit | null }>[] | null
}

export const toSkuUrlId = (unitId: string) => unitId.replace(':', '-')

export const fromSkuUrlId = (urlId: Maybe<string>) => (urlId ?? '').replace('-', ':')

/** Takes the service's form as well as that of an address, from which not every id reads back. */
export const namesUnit = (skuId: string, unit: Maybe<{ id: string }>) =>
  !!unit && (unit.id === skuId || toSkuUrlId(unit.id) === skuId)

/** The item as that unit of it, with the unit's picture on its front. */
function withUnit<Item extends SkuItem>(item: Item, unit: Maybe<Unit>): Item {
  const front = { ...item.thumbnail?.front, ...unit?.thumbnail }
  return { ...item, sku: unit, thumbnail: { ...item.thumbnail, front } }
}

export function applySkuToItem<Item extends Maybe<SkuItem>>(item: Item, skuId: Maybe<string>): Item {
  if (!item?.skuSettings || !skuId) return item
  return withUnit(item, item.skuSettings.units?.find((unit) => namesUnit(skuId, unit)) ?? item.sku)
}

export function applySkuToOwnedItem<Owned extends OwnedItem>(
  owned: Maybe<Owned>,
  skuId: Maybe<string>,
): Owned | null {
  if (!owned || !skuId) return owned ?? null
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

export function expandOwnedItemEdgesBySku<
  List extends { edges?: readonly Maybe<{ node?: Maybe<OwnedItem> }>[] | null },
>(list: Maybe<List>): List | null {
  if (!list) return null
  const entries = (list.edges ?? []).flatMap((edge) => {
    const owned = edge?.node
    if (owned?.item?.skuSettings?.units?.length) return heldUnits(owned)
    return owned?.number ? owned : []
  })
  return { ...list, edges: entries.map((node) => ({ node })) }
}

/** For the pick-up, where every entry keeps all serials of its item. */
export const expandOwnedItemsBySku = <Owned extends OwnedItem>(list: Maybe<readonly Owned[]>): Owned[] =>
  (list ?? []).flatMap((owned) =>
    owned.item?.skuSettings
      ? heldUnits(owned).map((entry) => ({ ...entry, serials: owned.serials }))
      : [owned],
  )

export const expandCartEntriesBySku = <Entry extends CartEntry>(
  entries: Maybe<readonly Entry[]>,
): (Entry & { totalPrice?: number | null })[] | null =>
  entries?.flatMap((entry) => {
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
  }) ?? null

/** A unit's own price wins over the item's, also when it is 0. */
export function getSkuAwarePrice(item: Maybe<Priced & { sku?: Maybe<Priced> }>) {
  const priced = typeof item?.sku?.price === 'number' ? item.sku : item
  return { price: priced?.price ?? 0, formattedPrice: priced?.formattedPrice ?? '0' }
}
