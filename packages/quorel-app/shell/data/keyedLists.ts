import type { FieldPolicy } from '@apollo/client/cache'
import { isReference, type StoreObject } from '@apollo/client/utilities'

/** Paths to what tells the entries of a list apart; the first that both entries have counts. "+" joins two. */
type Keys = readonly string[]

const plan = ['planId', 'amount']
const line = ['itemId', 'item']
const sku = ['skuId', 'sku']
const banner = ['thumbnail.uri']

// Lists whose entries have no identity in the cache, and of which two documents select different fields.
const keysByList: Record<string, Record<string, Keys>> = {
  Artist: { banners: banner },
  Event: { banners: banner },
  EventCollection: { pickupTime: ['options.time'] },
  Fees: { collections: ['id', 'feeName+fee'] },
  GachaOrder: { rewardItems: ['itemId', 'count'] },
  Item: { images: ['uri'] },
  ItemCollectContent: { items: ['itemId'] },
  ItemNft: { chains: ['chainName'] },
  MembershipSubscription: { products: ['productId', 'plans.0.planId', 'content'], plans: plan },
  MembershipSubscriptionProduct: { plans: plan },
  PreSaleLotteryApplicant: { choiceItemDetails: ['item+skuUnit'] },
  TicketStatus: { throughTicket: ['index', 'seat'] },
  UserCart: { items: line },
  UserCartItem: { skus: sku },
  UserCartTransactionOrder: { items: line, cancels: ['canceledAt', 'canceledCount'] },
  UserCartTransactionOrderItem: { skus: sku },
}

const isEmbedded = (value: unknown): value is StoreObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !isReference(value)

function readKey(entry: unknown, key: string) {
  const values = key
    .split('+')
    .map((path) => path.split('.').reduce((from, name) => (from as StoreObject | undefined)?.[name], entry))
  return values.includes(undefined) ? undefined : JSON.stringify(values)
}

function isSameEntry(one: unknown, other: unknown, keys: Keys) {
  const key = keys.find((key) => readKey(one, key) && readKey(other, key))
  return !!key && readKey(one, key) === readKey(other, key)
}

function joinEntries(stored: unknown, incoming: unknown, keys: Keys) {
  if (!Array.isArray(stored) || !Array.isArray(incoming)) return incoming
  return incoming.map((entry, index) => {
    // Where a key is shared, only the place in an unchanged list tells.
    if (stored.length === incoming.length && isSameEntry(stored[index], entry, keys))
      return joinFields(stored[index], entry)
    const [match, second] = stored.filter((other) => isSameEntry(other, entry, keys))
    return second ? entry : joinFields(match, entry)
  })
}

// The cache itself joins nothing below a list.
function joinFields(stored: unknown, incoming: unknown): unknown {
  if (!isEmbedded(stored) || !isEmbedded(incoming) || stored.__typename !== incoming.__typename)
    return incoming
  const fields = Object.entries(incoming).map(([name, value]) => {
    const keys = keysByList[incoming.__typename ?? '']?.[name]
    return [name, keys ? joinEntries(stored[name], value, keys) : joinFields(stored[name], value)]
  })
  return { ...stored, ...Object.fromEntries(fields) }
}

/**
 * An answer says which entries a list has; each keeps the fields that other documents brought. Replaced whole,
 * the list would lack them, and those documents would be sent again.
 */
export const keyedLists = Object.fromEntries(
  Object.entries(keysByList).map(([type, lists]) => [
    type,
    Object.fromEntries(
      Object.entries(lists).map(([field, keys]): [string, FieldPolicy] => [
        field,
        { merge: (stored, incoming) => joinEntries(stored, incoming, keys) },
      ]),
    ),
  ]),
)
