/*
 * Carries items from a request or a stored cart to an order. The lines are read and checked, then
 * either written to the cart by changeCart or handed to placeOrder, which also serves purchases
 * that skip the cart. The mutations that change or check out an existing cart by its id reach it
 * through ownCart, and a cart leaves the store once it is emptied, deleted or checked out.
 */
import type { Context, Resolvers } from '../types.ts'
import { changeCart, findCart, linesOf } from './cartLines.ts'
import { checkLines, feesOf, itemsTotal, noFees, placeOrder, priceChanged, readLine } from './orders.ts'
import { bookPickups, closingOf, readBookings } from './pickupBookings.ts'
import { buyInPreSale } from './preSales.ts'
import { missing, requireUser } from './shared.ts'

/**
 * Somebody else's cart gets the same error as an unknown id, so the answer doesn't tell whether it
 * exists.
 */
function ownCart(id: string | null | undefined, context: Context) {
  const { id: userId } = requireUser(context)
  const cart = context.store.get('UserCart', id)
  if (cart?.userId !== userId) throw missing('Cart')
  return cart
}

export const carts: Resolvers = {
  UserCart: {
    checkoutFees: (cart, { isKonbini }, context) =>
      feesOf(linesOf(cart, context.store), context.store, { isKonbini: !!isKonbini }),
  },

  Query: {
    validateCart(_, { inputs }, context) {
      const cart = context.store.get('UserCart', inputs.cartId)
      // Unlike ownCart this answers null, so a stale cart id is no error here; bad lines or a
      // changed price still throw.
      if (!cart || cart.userId !== context.viewer.id) return null
      const lines = linesOf(cart, context.store)
      checkLines(lines, context)
      // The price is compared only when one was sent.
      if (inputs.totalPrice != null && inputs.totalPrice !== itemsTotal(lines)) throw priceChanged()
      return cart
    },
  },

  Mutation: {
    addToCart(_, { inputs: { itemId, skuId, count } }, context) {
      const { id: userId } = requireUser(context)
      const line = readLine(itemId, skuId, count, context)
      const { issuedArtistId: artistId, paymentType } = line.item
      const shelf = { userId, artistId, paymentType }
      const known = findCart(shelf, context.store)
      const held = linesOf(known, context.store).filter(({ item }) => item === line.item)
      // linesOf gives undefined for an item without variants, so such a line is matched by
      // undefined on both sides.
      const same = held.find((other) => other.skuId === line.skuId)
      const others = held.filter((other) => other !== same)
      // The check needs the number the cart would hold: with 2 held and 1 added, it sees 3. The
      // item's other variants are passed along with it.
      const wanted = { ...line, count: (same?.count ?? 0) + count }
      checkLines([wanted], context, [wanted, ...others])
      // changeCart adds to what is held, so it gets line and not wanted, which would turn 2 and 1
      // into 5. A new cart is inserted only after the check, so a refusal leaves no empty one
      // behind.
      return changeCart(known ?? context.store.insert('UserCart', { ...shelf, items: [] }), line)
    },
    removeFromCart(_, { inputs: { cartId, itemId, skuId, count } }, context) {
      const item = context.store.get('Item', itemId)
      if (!item) throw missing('Item')
      // Removing is adding a negative number, one if no count was sent. changeCart stops at zero,
      // so taking 5 from 3 leaves none.
      const cart = changeCart(ownCart(cartId, context), {
        item,
        skuId: skuId || undefined,
        count: -(count ?? 1),
      })
      if (!cart.totalCount) context.store.remove('UserCart', cart.id)
      return cart
    },
    deleteCart(_, { inputs: { cartId } }, context) {
      const cart = ownCart(cartId, context)
      context.store.remove('UserCart', cart.id)
      return cart
    },
    deleteExpiredCarts: () => [],
    checkoutCart(_, { inputs: { cartId, totalPrice, isKonbini, pickupTimes } }, context) {
      const cart = ownCart(cartId, context)
      const lines = linesOf(cart, context.store)
      // Bookings are read before the order is placed, so an error in them comes while nothing has
      // been ordered.
      const bookings = readBookings(lines, pickupTimes ?? [], cart.userId!, context.store)
      const order = placeOrder(lines, totalPrice, !!isKonbini, context)
      bookPickups(order, bookings, context.store)
      const pending = order.pendingPurchaseItem
      // A pending payment can't outlast the earliest closing among the booked pickups. Without
      // bookings the deadline stays as it was.
      if (pending?.expiredAt) pending.expiredAt = Math.min(pending.expiredAt, ...bookings.map(closingOf))
      // The cart goes last: when an earlier step throws, the user still has it.
      context.store.remove('UserCart', cart.id)
      return order
    },
    purchaseItemImmediately(_, { inputs: { itemId, skuId, count, price, preSaleId, ...inputs } }, context) {
      const line = readLine(itemId, skuId, count, context)
      const isKonbini = !!inputs.isKonbini
      if (preSaleId) return buyInPreSale(preSaleId, line, price, isKonbini, context)
      // The reader of a magazine offers the next story at its bare price.
      const isNextStory = line.item.type === 'magazine' && count === 1 && price === line.item.price
      const fees = isNextStory ? noFees() : feesOf([line], context.store, { isKonbini })
      return placeOrder([line], price, isKonbini, context, fees)
    },
    purchaseItemByPoint(_, { itemId, skuId, purchaseNumber }, context) {
      const line = readLine(itemId, skuId, purchaseNumber ?? 1, context)
      const order = placeOrder([line], 0, false, context, noFees())
      return context.store.get('ItemOrder', order.itemOrderIds?.[0])
    },
  },
}
