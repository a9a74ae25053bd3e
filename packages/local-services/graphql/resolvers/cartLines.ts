import type { Store } from '../store.ts'
import type { Row } from '../types.ts'

export type Line = { item: Row<'Item'>; skuId?: string; count: number }

export const unitOf = (item: Row<'Item'>, skuId?: string | null) =>
  item.skuSettings?.units?.find(({ id }) => id === skuId)

/** The entries of a cart or of a purchase, variant by variant. */
export const linesOf = (
  holder: Pick<Row<'UserCart'>, 'items'> | Row<'PendingPurchaseItem'> | undefined,
  store: Store,
): Line[] =>
  (holder?.items ?? []).flatMap(({ itemId, count, skus }) => {
    const item = store.get('Item', itemId)
    const parts = skus?.length ? skus : [{ skuId: undefined, count }]
    return item ? parts.map((part) => ({ item, skuId: part.skuId ?? undefined, count: part.count ?? 0 })) : []
  })

/** Changes the number of one item or variant; a line without any leaves the cart. */
export function changeCart(cart: Row<'UserCart'>, { item, skuId, count }: Line) {
  const entries = cart.items ?? []
  const entry = entries.find(({ itemId }) => itemId === item.id) ?? { itemId: item.id, count: 0, skus: [] }
  if (!entries.includes(entry)) entries.push(entry)
  if (skuId) {
    const skus = entry.skus ?? []
    const sku = skus.find((unit) => unit.skuId === skuId) ?? { skuId, count: 0, sku: unitOf(item, skuId) }
    if (!skus.includes(sku)) skus.push(sku)
    sku.count = Math.max(0, (sku.count ?? 0) + count)
    entry.skus = skus.filter((unit) => unit.count)
    entry.count = entry.skus.reduce((sum, unit) => sum + (unit.count ?? 0), 0)
  } else entry.count = Math.max(0, (entry.count ?? 0) + count)
  cart.items = entries.filter((line) => line.count)
  cart.totalCount = cart.items.reduce((sum, line) => sum + (line.count ?? 0), 0)
  return cart
}

type Shelf = Pick<Row<'UserCart'>, 'userId' | 'artistId' | 'paymentType'>

/** A user has one cart for each store and way of paying. */
export const findCart = ({ userId, artistId, paymentType }: Shelf, store: Store) =>
  store.find(
    'UserCart',
    (cart) => cart.userId === userId && cart.artistId === artistId && cart.paymentType === paymentType,
  )

/** A guest's cart keeps its id, which a waiting checkout names, and takes in the user's own. */
export function handOverCart(cart: Row<'UserCart'>, userId: string, store: Store) {
  const own = findCart({ ...cart, userId }, store)
  for (const line of linesOf(own, store)) changeCart(cart, line)
  if (own) store.remove('UserCart', own.id)
  cart.userId = userId
}
