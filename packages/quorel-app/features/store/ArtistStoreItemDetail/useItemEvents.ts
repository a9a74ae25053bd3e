import { ItemPaymentType } from '#/api/enumerations/items'
import type { ItemBoxFragment } from '#/api/fragments/items.generated'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { checkoutError, storeItemEntry, storeListOf } from '#/shell/services/analyticsItems'
import { generateRandomHashId } from '#/shell/services/transactionId'

type SoldItem = Pick<ItemBoxFragment, 'id' | 'title' | 'type' | 'price' | 'paymentType'>

export const pageName = 'artistStoreItemDetail'

/** What the analytics learn of the way from an item to its order. */
export function useItemEvents(artistId: string, item: Partial<SoldItem> = {}) {
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const list = storeListOf(artistId)
  const entries = (place: string | null | undefined, price: number | null | undefined, quantity: number) => [
    { ...storeItemEntry(item, { page: 1, artistId }), item_category4: place, price, quantity },
  ]

  return {
    orderConfirmed(quantity: number) {
      for (const event of ['add_to_cart', 'begin_checkout'])
        analytics?.track(event, { ...list, isInstant: true, items: entries(null, item.price, quantity) })
    },
    purchased: (price: number, quantity: number) =>
      analytics?.ecommerce({
        transaction_id: generateRandomHashId(),
        currency: 'JPY',
        type: item.paymentType === ItemPaymentType.Cash ? 'credit_card' : 'prepaid_point',
        items: entries(pageName, price, quantity),
      }),
    addedToCart: (skuId: string | undefined, count: number, isAnonymous: boolean) =>
      analytics?.track('add_to_cart', {
        ...list,
        isAnonymous,
        items: entries(skuId, count * (item.price ?? 0), count),
      }),
    failed: (error: unknown) => track('error_cart_checkout', checkoutError(artistId, error)),
  }
}
