import type { PortfolioSkuFragment } from '#/api/fragments/owned-items.generated'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import { PurchaseItemImmediatelyDocument } from '#/api/operations/payments.generated'
import { moneyUnitOf } from '#/components/billing/bill'
import { ownedItemPath } from '#/components/items/itemPaths'
import { findOrder } from '#/components/orders/newestOrders'
import type { BuyStory } from '#/components/readers/readerProps'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { storeItemEntry } from '#/shell/services/analyticsItems'
import { generateRandomHashId } from '#/shell/services/transactionId'

const boughtElsewhere = new Error('Another window has bought this story')

/** Buys another story of the series that `item` belongs to. */
export function useStoryPurchase(item: PortfolioSkuFragment['item'] | undefined) {
  const { t } = useTranslator('ownedItemDetail')
  const { showError } = useMessage()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const artistId = item?.issuedArtist?.id

  const storyOf = (itemId: string) =>
    itemsOf(item?.collection?.collectionItems).find((entry) => entry.itemId === itemId)?.item
  const unitOf = (itemId: string) => moneyUnitOf(storyOf(itemId)?.paymentType)

  const { charge, busy } = useCharge(PurchaseItemImmediatelyDocument, {
    keyed: true,
    // A story is bought once, but the service would sell it again.
    async prepare({ inputs }, ask) {
      if ((await ask(PortfolioDocument, { id: inputs.itemId })).portfolio) throw boughtElsewhere
    },
    cost: ({ inputs }) => ({ unit: unitOf(inputs.itemId), amount: inputs.price }),
    recover: ({ inputs }, ask, sent) => findOrder(ask, sent, inputs.price, inputs),
    elsewhere: (_, { inputs }) => ({ path: ownedItemPath({ id: inputs.itemId }) }),
    afterwards(_, { inputs: { itemId, price } }) {
      const entry = storeItemEntry(
        { id: itemId, title: storyOf(itemId)?.title, type: 'magazine', price },
        { page: 1, artistId },
      )
      analytics?.ecommerce({
        transaction_id: generateRandomHashId(),
        currency: 'JPY',
        type: unitOf(itemId) === 'yen' ? 'credit_card' : 'prepaid_point',
        items: [{ ...entry, item_category4: undefined, quantity: 1 }],
      })
    },
  })

  const onBuyItem: BuyStory = async (itemId, price) => {
    const result = await charge({ inputs: { itemId, price, count: 1 } })
    if (result.outcome === 'done' || result.error === boughtElsewhere) return
    if (!isChargeFailure(result)) throw result.error
    const { errorCode } = serviceFailure(result.error)
    track('error_cart_checkout', { artistId, error: result.error.name, errorCode })
    if (errorCode === 'NEED_PATRON') showError(t('needPatronErrorMessage'))
    else showChargeFailure(result)
    throw result.error
  }

  return { onBuyItem, purchasingItem: busy }
}
