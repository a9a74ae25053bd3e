import type { ItemPaymentType, PersonalInformationRequirement } from '#/api/enumerations/items'
import { expandCartEntriesBySku } from '#/components/items/sku'

type Maybe<Value> = Value | null | undefined

export interface OrderUnit {
  id: string
  unitName?: string | null
  price?: number | null
  thumbnail?: { uri?: string | null } | null
}

/** What the rows of carts and orders read of an item. */
export interface OrderItem {
  id: string
  title?: string | null
  price?: number | null
  paymentType?: ItemPaymentType | null
  sku?: OrderUnit | null
  thumbnail?: {
    front?: { uri?: string | null; smallUri?: string | null; mediumUri?: string | null } | null
  } | null
}

export interface OrderEntry {
  count?: number | null
  item?: OrderItem | null
  skus?: readonly Maybe<{ skuId?: string | null; count?: number | null; sku?: OrderUnit | null }>[] | null
}

/** One line for each item or variant. Its item has the variant that was chosen as `sku`, or none. */
export const orderLines = <Entry extends OrderEntry>(entries: Maybe<readonly Entry[]>) =>
  (entries ?? []).flatMap((entry) => {
    const skus = entry.skus?.filter((unit) => !!unit) ?? []
    // The cache gives every item its first variant, also one that was taken without any.
    const item = entry.item && { ...entry.item, sku: null }
    return (expandCartEntriesBySku<Entry>([{ ...entry, item, skus }]) ?? []).map((line, index) => {
      const skuId = skus[index]?.skuId ?? skus[index]?.sku?.id
      return { ...line, count: line.count ?? 0, skuId, key: `${entry.item?.id} ${skuId ?? ''}` }
    })
  })

/** What each piece cost of those whose variant has no price of its own: the item's price may have changed since. */
interface PaidEntry extends OrderEntry {
  amount: number | null
  skus: readonly Maybe<{ count: number | null; sku: { id: string; price: number | null } | null }>[] | null
}

export function paidUnitPrice({ amount, count, skus }: PaidEntry) {
  let rest = amount ?? 0
  let pieces = count ?? 1
  for (const unit of skus ?? []) {
    if (typeof unit?.sku?.price !== 'number') continue
    rest -= (unit.count ?? 0) * unit.sku.price
    pieces -= unit.count ?? 0
  }
  return rest / (pieces || 1)
}

/** The lines of an order that was placed, at the prices that were paid. */
export const paidOrderLines = <Entry extends PaidEntry>(entries: readonly Entry[]) =>
  orderLines<Entry>(
    entries.map((entry) => ({
      ...entry,
      item: entry.item && { ...entry.item, price: paidUnitPrice(entry) },
    })),
  )

type EventCollections = { edges?: readonly Maybe<{ node?: Maybe<object> }>[] | null }

interface InCollection {
  item?: {
    collection?: {
      id: string
      event?: { id: string; eventCollections?: Maybe<EventCollections> } | null
    } | null
  } | null
}

type CollectionOf<Entry extends InCollection> = NonNullable<NonNullable<Entry['item']>['collection']>
type EventOf<Entry extends InCollection> = NonNullable<CollectionOf<Entry>['event']>
type EdgeOf<Entry extends InCollection> = NonNullable<
  NonNullable<NonNullable<EventOf<Entry>['eventCollections']>['edges']>[number]
>
type EventCollectionOf<Entry extends InCollection> = Extract<
  EdgeOf<Entry>['node'],
  { collectionId?: string | null; id: string }
>

export interface CollectionGroup<Entry extends InCollection> {
  collection: CollectionOf<Entry> | null
  items: Entry[]
  /** How the collection's event hands it over. */
  eventCollection?: EventCollectionOf<Entry>
}

function groupByCollection<Entry extends InCollection>(entries: readonly Entry[]) {
  const groups = new Map<string | undefined, CollectionGroup<Entry>>()
  for (const entry of entries) {
    const collection = entry.item?.collection ?? null
    const eventCollection = collection?.event?.eventCollections?.edges
      ?.map((edge) => edge?.node as EventCollectionOf<Entry> | undefined)
      .find((node) => node?.collectionId === collection.id)
    const group = groups.get(collection?.id) ?? { collection, items: [], eventCollection }
    groups.set(collection?.id, { ...group, items: [...group.items, entry] })
  }
  const all = [...groups.values()]
  return { loose: all.filter((group) => !group.collection), named: all.filter((group) => group.collection) }
}

/** What has no collection comes first. */
export function groupCartItemsByCollection<Entry extends InCollection>(entries: readonly Entry[]) {
  const { loose, named } = groupByCollection(entries)
  return [...loose, ...named]
}

/** What has no collection comes last. */
export function groupOrderItemsByCollection<Entry extends InCollection>(entries: readonly Entry[]) {
  const { loose, named } = groupByCollection(entries)
  return [...named, ...loose]
}

export function eventsOf<Entry extends InCollection>(entries: Maybe<readonly Entry[]>) {
  const events = (entries ?? []).flatMap(({ item }) => item?.collection?.event ?? [])
  return [...new Map(events.map((event) => [event.id, event])).values()] as EventOf<Entry>[]
}

type Requiring = {
  item?: { personalInformationRequirements?: readonly PersonalInformationRequirement[] | null } | null
}

export const requirementsOf = (entries: Maybe<readonly Requiring[]>) => [
  ...new Set((entries ?? []).flatMap(({ item }) => item?.personalInformationRequirements ?? [])),
]
