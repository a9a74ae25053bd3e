/*
 * Reports a buyer's steps through a store cart to the analytics: changed counts, the start of a
 * checkout, the purchase and a failure. The reports on items share one builder for their entries,
 * which keeps the same line recognizable from one event to the next. Each method sends its event
 * and returns nothing to wait for.
 */
import type { UserCartStoreItemPurchaseProceedFragment } from '#/api/fragments/store.generated'
import { type WayToPay, waysToPay } from '#/components/payment/waysToPay'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { checkoutError, storeItemEntry, storeListOf } from '#/shell/services/analyticsItems'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { useCurrentUser } from '#/shell/session/session'

type Cart = UserCartStoreItemPurchaseProceedFragment
type Entry = NonNullable<Cart['items']>[number]

interface Line extends Pick<Entry, 'totalPrice'> {
  item: Pick<NonNullable<Entry['item']>, 'id' | 'title' | 'type' | 'price'> | null
  skuId?: string
  count: number
}

interface Order {
  cartItems: readonly Line[]
  /** Without fees. */
  value: Cart['totalPrice']
  way: WayToPay
}

/** What the analytics learn of the way from a cart to its order. Nobody waits for it. */
export function useCartEvents(artistId = '') {
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const isAnonymous = !!useCurrentUser().user?.isAnonymous
  const list = storeListOf(artistId)
  // The price is that of the whole line, not of one piece, and skuId travels as item_category4. A
  // missing item gives an entry from an empty object.
  const entry = ({ item, skuId, count, totalPrice }: Line) => ({
    ...storeItemEntry(item ?? {}, { page: 1, artistId }),
    item_category4: skuId,
    price: totalPrice ?? 0,
    quantity: count,
  })

  return {
    // The sign of by picks the event and its size the quantity. Adding 2 pieces at 500 reports an
    // added line of 1000, and -1 reports one piece removed.
    changed(line: Line, by: number) {
      const count = Math.abs(by)
      const items = [entry({ ...line, count, totalPrice: (line.item?.price ?? 0) * count })]
      analytics?.track(by > 0 ? 'add_to_cart' : 'remove_from_cart', { ...list, isAnonymous, items })
    },
    confirmed({ cartItems, value, way }: Order) {
      const items = cartItems.map(entry)
      analytics?.track('begin_checkout', { ...list, type: waysToPay[way].analytics, value, items })
    },
    purchased({ cartItems, value, way }: Order) {
      // Spread after the entry, so in a purchase item_category4 holds the page's name in place of
      // the skuId.
      const place = { item_category2: 'cart', item_category4: 'StoreItemPurchaseConfirmation' }
      // The id is made anew on each call, so call this once for each order.
      analytics?.ecommerce({
        transaction_id: generateRandomHashId(),
        currency: 'JPY',
        type: waysToPay[way].analytics,
        value,
        items: cartItems.map((line) => ({ ...entry(line), ...place })),
      })
    },
    failed: (error: unknown) => void track('error_cart_checkout', checkoutError(artistId, error)),
  }
}
