/*
 * Finds the pre-sale that a ticket belongs to and sells tickets in the first-come kind.
 * `buyInPreSale` goes through visibility, period, ticket, count and payment method before it
 * places the order, so a refusal leaves nothing to undo. The lottery resolvers share the checks
 * for visibility, link and payment method.
 */
import { failure, words } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { type Line, unitOf } from './cartLines.ts'
import { isSoldOut } from './items.ts'
import { feesOf, placeOrder, priceChanged } from './orders.ts'
import { ifVisible, missing } from './shared.ts'

export const visibleSale = (id: string | null | undefined, context: Context) =>
  ifVisible(context.store.get('PreSale', id), ({ isPublished }) => isPublished, context)

/** A restricted sale opens with the values of its link alone. */
export function requireLink(
  { link }: Row<'PreSale'>,
  sent: { clientId?: string | null; token?: string | null },
) {
  // A sale without a link is open to everyone who can see it. Otherwise both values must match;
  // one alone is not enough.
  if (link && (link.clientId !== sent.clientId || link.token !== sent.token))
    throw failure('This sale needs its link.', { code: 'FORBIDDEN' })
}

// A pre-sale words its refusals in `metadata`.
const refusal = (errorCode: string, userMessage: string) =>
  failure('The pre-sale refuses this order.', {
    errorCode,
    errors: [{ errorCode, metadata: { userMessage } }],
  })

/** Whatever a ticket costs elsewhere, a pre-sale takes yen, in the ways that it offers. */
export function requireOffered({ paymentMethods }: Row<'PreSale'>, way: 'credit_card' | 'konbini') {
  // A missing or empty list restricts nothing.
  if (paymentMethods?.length && !paymentMethods.includes(way))
    throw refusal(
      'PAYMENT_METHOD',
      words('この支払い方法はご利用になれません', 'This payment method is not available.'),
    )
}

export function buyInPreSale(
  preSaleId: string,
  line: Line,
  price: number | null | undefined,
  isKonbini: boolean,
  context: Context,
) {
  const sale = visibleSale(preSaleId, context)
  if (!sale?.firstComeFirstServed) throw missing('Pre-sale')
  const { purchasableStartedAt, purchasableEndedAt, purchasableCount } = sale.firstComeFirstServed
  // Without an end the sale runs on; `Infinity` also leaves the expiry below unchanged.
  const end = purchasableEndedAt ?? Infinity
  if (Date.now() < (purchasableStartedAt ?? 0) || Date.now() > end)
    throw refusal('PRE_SALE_CLOSED', words('購入期間外です', 'Tickets are not on sale at this time.'))
  // A ticket with types has to be ordered by one of them. Without types this is falsy and the
  // ticket itself is enough.
  const lacksType = line.item.skuSettings?.units?.length && !unitOf(line.item, line.skuId)
  if (!sale.itemIds?.includes(line.item.id) || lacksType) throw missing('Ticket')
  if (line.count < 1 || line.count > (purchasableCount ?? Infinity))
    throw refusal(
      'ITEM_PURCHASE_LIMIT',
      words('購入できる枚数を超えています', 'This is more than the number of tickets you can buy.'),
    )
  requireOffered(sale, isKonbini ? 'konbini' : 'credit_card')
  // Null and undefined are refused, but a price of 0 is valid, hence no plain test for falsy.
  if (price == null) throw priceChanged()

  const fees = feesOf([line], context.store, { isKonbini, isShipped: false })
  const order = placeOrder([line], price, isKonbini, context, fees, 'cash')
  // The mark by which the order is later found among those of the sale, for the artist's counts
  // and the viewer's own list.
  order.preSaleId = preSaleId
  const pending = order.pendingPurchaseItem
  // A payment may not stay open past the end of the sale: an expiry of 5000 with an end of 3000
  // becomes 3000, while one of 2000 stays.
  if (pending?.expiredAt) pending.expiredAt = Math.min(pending.expiredAt, end)
  return order
}

function isGone(item?: Row<'Item'>) {
  // A ticket that was removed from the store counts as gone.
  if (!item || isSoldOut(item)) return true
  const units = item.skuSettings?.units ?? []
  // A ticket with types is gone once each type is. `isSoldOut` expects `issuedNumber`, so the
  // stock of the type is passed under that name. The length test is needed because `every` is true
  // for an empty list, which would mark tickets without types as gone.
  return units.length > 0 && units.every((unit) => isSoldOut({ ...unit, issuedNumber: unit.stock }))
}

export const preSales: Resolvers = {
  Query: {
    preSale(_, { id, ...link }, context) {
      const sale = visibleSale(id, context)
      // An unknown or hidden sale skips the link and is answered with null.
      if (sale) requireLink(sale, link)
      return sale
    },
  },

  Item: {
    preSale: ({ preSaleId }, _, context) => visibleSale(preSaleId, context),
  },

  PreSale: {
    // A sale that has no tickets yet is not sold out; `every` alone would say that it is.
    isSoldOut: ({ itemIds }, _, { store }) =>
      !!itemIds?.length && itemIds.every((id) => isGone(store.get('Item', id))),
  },
}
