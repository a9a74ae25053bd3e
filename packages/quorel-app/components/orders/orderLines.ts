import type { ItemPaymentType } from '#/api/enumerations/items'
import type { UserCartStoreItemProceedEventCollectionFragment as Handover } from '#/api/fragments/events.generated'
import type { ItemBoxFragment } from '#/api/fragments/items.generated'
import { atPrice, type CartEntry, expandCartEntriesBySku } from '#/components/items/sku'
import { type Connection, itemsOf } from '#/shell/data/connection'

type Maybe<Value> = Value | null | undefined

/** One line for each item or variant. Its item has the variant that was chosen as `sku`, or none. */
export const orderLines = <Entry extends CartEntry>(entries: Maybe<readonly Entry[]>) =>
  (entries ?? []).flatMap((entry) => {
    const skus = entry.skus?.filter((unit) => !!unit) ?? []
    // The cache gives every item its first variant, also one that was taken without any.
    const item = entry.item && { ...entry.item, sku: null }
    return (expandCartEntriesBySku<Entry>([{ ...entry, item, skus }]) ?? []).map((line, index) => {
      const skuId = skus[index]?.skuId ?? skus[index]?.sku?.id
      return { ...line, count: line.count ?? 0, skuId, key: `${entry.item?.id} ${skuId ?? ''}` }
    })
  })

interface PaidEntry extends CartEntry {
  /** What was paid for all of them. */
  amount: number | null
}

/** The lines of an order as it was paid: its items may have other prices by now, and another currency. */
export const paidOrderLines = <Entry extends PaidEntry>(
  entries: readonly Entry[],
  paymentType: Maybe<ItemPaymentType>,
) =>
  entries.flatMap((entry) => {
    const lines = orderLines<Entry>([entry])
    const itemPrice = entry.item?.price ?? 0
    const priceNow = ({ item }: (typeof lines)[number]) => item?.sku?.price ?? itemPrice
    // A new price of an item holds for those of its variants that cost as much: they share what the others leave.
    const kept = lines.filter((line) => lines.length > 1 && priceNow(line) !== itemPrice)
    const costNow = (some: typeof lines) => some.reduce((sum, line) => sum + priceNow(line) * line.count, 0)
    const rest = (entry.amount ?? costNow(lines)) - costNow(kept)
    const pieces = lines.reduce((sum, line) => sum + (kept.includes(line) ? 0 : line.count), 0)
    return lines.map((line) => {
      const item = atPrice(line.item, kept.includes(line) ? priceNow(line) : rest / (pieces || 1))
      return { ...line, item: item && { ...item, paymentType: paymentType ?? null } }
    })
  })

interface InCollection {
  item: {
    collection: {
      id: string
      /** Only a checkout asks how it is handed over. */
      event?: {
        id: string
        eventCollections?: Connection<Handover | Record<PropertyKey, never>> | null
      } | null
    } | null
  } | null
}

export interface CollectionGroup<Entry extends InCollection> {
  collection: NonNullable<Entry['item']>['collection']
  items: Entry[]
  /** How the collection's event hands it over. */
  eventCollection?: Handover
}

function groupByCollection<Entry extends InCollection>(entries: readonly Entry[]) {
  const groups = new Map<string | undefined, CollectionGroup<Entry>>()
  for (const entry of entries) {
    const collection = entry.item?.collection ?? null
    const eventCollection = itemsOf(collection?.event?.eventCollections).find(
      ({ collectionId }) => collectionId === collection?.id,
    )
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

type OfEvent<Event> = { item: { collection: { event: Event | null } | null } | null }

export function eventsOf<Event extends { id: string }>(entries: Maybe<readonly OfEvent<Event>[]>) {
  const events = (entries ?? []).flatMap(({ item }) => item?.collection?.event ?? [])
  return [...new Map(events.map((event) => [event.id, event])).values()]
}

type Requiring = { item: Pick<ItemBoxFragment, 'personalInformationRequirements'> | null }

export const requirementsOf = (entries: Maybe<readonly Requiring[]>) => [
  ...new Set((entries ?? []).flatMap(({ item }) => item?.personalInformationRequirements ?? [])),
]
