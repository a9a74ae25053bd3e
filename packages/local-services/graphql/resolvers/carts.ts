import type { Context, Resolvers, Row } from '../types.ts'
import {
  checkLines,
  feesOf,
  itemsTotal,
  type Line,
  noFees,
  placeOrder,
  priceChanged,
  readLine,
  unitOf,
} from './orders.ts'
import { missing, requireUser } from './shared.ts'

function ownCart(id: string | null | undefined, context: Context) {
  const { id: userId } = requireUser(context)
  const cart = context.store.get('UserCart', id)
  if (cart?.userId !== userId) throw missing('Cart')
  return cart
}

const linesOf = (cart: Row<'UserCart'>, context: Context): Line[] =>
  (cart.items ?? []).flatMap(({ itemId, count, skus }) =>
    skus?.length
      ? skus.map((sku) => readLine(itemId ?? '', sku.skuId, sku.count ?? 0, context))
      : [readLine(itemId ?? '', undefined, count ?? 0, context)],
  )

/** Changes the number of one item or variant; a line without any leaves the cart. */
function change(cart: Row<'UserCart'>, { item, skuId, count }: Line) {
  const entries = cart.items ?? []
  const entry = entries.find(({ itemId }) => itemId === item.id) ?? { itemId: item.id, count: 0, skus: [] }
  if (!entries.includes(entry)) entries.push(entry)
  const sku = skuId
    ? (entry.skus?.find((unit) => unit.skuId === skuId) ?? { skuId, count: 0, sku: unitOf(item, skuId) })
    : null
  if (sku) {
    sku.count = Math.max(0, (sku.count ?? 0) + count)
    entry.skus = [...(entry.skus ?? []).filter((unit) => unit.skuId !== skuId), sku].filter(
      (unit) => unit.count,
    )
    entry.count = entry.skus.reduce((sum, unit) => sum + (unit.count ?? 0), 0)
  } else entry.count = Math.max(0, (entry.count ?? 0) + count)
  cart.items = entries.filter((line) => line.count)
  cart.totalCount = cart.items.reduce((sum, line) => sum + (line.count ?? 0), 0)
  return cart
}

export const carts: Resolvers = {
  UserCart: {
    checkoutFees: (cart, { isKonbini }, context) =>
      feesOf(linesOf(cart, context), context.store, { isKonbini: !!isKonbini }),
  },

  Query: {
    validateCart(_, { inputs }, context) {
      const cart = context.store.get('UserCart', inputs.cartId)
      if (!cart || cart.userId !== context.viewer.id) return null
      const lines = linesOf(cart, context)
      checkLines(lines, context)
      if (inputs.totalPrice != null && inputs.totalPrice !== itemsTotal(lines)) throw priceChanged()
      return cart
    },
  },

  Mutation: {
    addToCart(_, { inputs: { itemId, skuId, count } }, context) {
      const { id: userId } = requireUser(context)
      const line = readLine(itemId, skuId, count, context)
      const { issuedArtistId: artistId, paymentType } = line.item
      const known = context.store.find(
        'UserCart',
        (cart) => cart.userId === userId && cart.artistId === artistId && cart.paymentType === paymentType,
      )
      const inCart = known?.items?.find((entry) => entry.itemId === itemId)
      const before = (skuId ? inCart?.skus?.find((sku) => sku.skuId === skuId)?.count : inCart?.count) ?? 0
      checkLines([{ ...line, count: before + count }], context)
      return change(
        known ??
          context.store.insert('UserCart', { userId, artistId, paymentType, items: [], totalCount: 0 }),
        line,
      )
    },
    removeFromCart(_, { inputs: { cartId, itemId, skuId, count } }, context) {
      const item = context.store.get('Item', itemId)
      if (!item) throw missing('Item')
      const cart = change(ownCart(cartId, context), { item, skuId: skuId || undefined, count: -(count ?? 1) })
      if (!cart.totalCount) context.store.remove('UserCart', cart.id)
      return cart
    },
    deleteCart(_, { inputs: { cartId } }, context) {
      const cart = ownCart(cartId, context)
      context.store.remove('UserCart', cart.id)
      return cart
    },
    deleteExpiredCarts: () => [],
    checkoutCart(_, { inputs: { cartId, totalPrice, isKonbini } }, context) {
      const cart = ownCart(cartId, context)
      const order = placeOrder(linesOf(cart, context), totalPrice, !!isKonbini, context)
      context.store.remove('UserCart', cart.id)
      return order
    },
    purchaseItemImmediately(_, { inputs: { itemId, skuId, count, price, preSaleId, ...inputs } }, context) {
      const line = readLine(itemId, skuId, count, context)
      const isKonbini = !!inputs.isKonbini
      // The reader of a magazine offers the next story at its bare price, a pre-sale asks nothing for shipping.
      const isNextStory = line.item.type === 'magazine' && count === 1 && price === line.item.price
      const fees = isNextStory
        ? noFees()
        : feesOf([line], context.store, { isKonbini, isShipped: !preSaleId })
      return placeOrder([line], price, isKonbini, context, fees)
    },
    purchaseItemByPoint(_, { itemId, skuId, purchaseNumber }, context) {
      const line = readLine(itemId, skuId, purchaseNumber ?? 1, context)
      const order = placeOrder([line], 0, false, context, noFees())
      return context.store.get('ItemOrder', order.itemOrderIds?.[0])
    },
  },
}
