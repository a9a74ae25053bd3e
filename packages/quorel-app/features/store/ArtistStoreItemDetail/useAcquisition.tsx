import { useApolloClient } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { PurchaseItemImmediatelyDocument } from '#/api/operations/payments.generated'
import { moneyUnitOf } from '#/components/billing/bill'
import { ownedItemPath } from '#/components/items/itemPaths'
import { toSkuUrlId } from '#/components/items/sku'
import { findOrder } from '#/components/orders/newestOrders'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { isRefusal, serviceFailure } from '#/shell/data/serviceFailure'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { type ChargeOutcome, useCharge } from '#/shell/data/useCharge'
import { setAnonymousUser } from '#/shell/device/preferences'
import { generatePath, generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import {
  AddItemToCartDocument,
  ArtistStoreItemDetailWithSkuDocument,
  PurchaseItemByPointDocument,
} from './ArtistStoreItemDetail.generated'
import { ShowCartButton } from './ShowCartButton'
import { useItemEvents } from './useItemEvents'
import type { ShownItem } from './useStoreItem'

/** What the user is about to get. */
interface Choice {
  artistId: string
  itemId: string
  item?: ShownItem
  skuId?: string
  quantity: number
}

function useFailureReport({ artistId, item }: Choice) {
  const { t } = useTranslator('storeItemDetail')
  const events = useItemEvents(artistId, item)
  return <Failure,>(error: Failure) => {
    events.failed(error)
    return serviceFailure(error).errorCode === 'NEED_PATRON' ? new Error(t('needPatronErrorMessage')) : error
  }
}

/** Buys the choice at once, or takes it when it is free. */
export function useOrder(choice: Choice) {
  const { artistId, itemId, item, skuId = null, quantity } = choice
  const { router } = useRouteNavigation()
  const { handleClose } = useMessage()
  const events = useItemEvents(artistId, item)
  const reportFailure = useFailureReport(choice)

  const paid = useCharge(PurchaseItemImmediatelyDocument, {
    keyed: true,
    cost: ({ inputs }) => ({ unit: moneyUnitOf(item?.paymentType), amount: inputs.price }),
    recover: ({ inputs }, ask, sent) => findOrder(ask, sent, inputs.price, inputs),
    afterwards: (_, { inputs }) => events.purchased(inputs.price, inputs.count),
  })
  const free = useCharge(PurchaseItemByPointDocument, {
    keyed: false,
    next: routes.StoreItemCompleteFree,
    async recover(_, ask) {
      const now = (await ask(ArtistStoreItemDetailWithSkuDocument, { id: itemId, skuId })).item
      const taken = (now?.purchasedByPointNumber ?? 0) - (item?.purchasedByPointNumber ?? 0)
      return taken >= quantity && now
    },
    elsewhere: () => ({ path: ownedItemPath({ id: itemId, sku: skuId ? { id: skuId } : null }) }),
    afterwards: () => events.purchased(0, quantity),
  })

  function tell(result: ChargeOutcome<unknown>) {
    if (!isChargeFailure(result)) return
    const error = reportFailure(result.error)
    showChargeFailure(result, error === result.error ? undefined : error.message)
  }

  return {
    ordering: paid.busy,
    itemPurchasing: free.busy,
    async order(price: number, onDone: () => void) {
      // What was said of an earlier step or try would hold back the word on this one.
      handleClose()
      events.orderConfirmed(quantity)
      tell(await paid.charge({ inputs: { itemId, count: quantity, price, skuId } }, onDone))
    },
    /** False for a press that came while another one ran. */
    async acquire() {
      const query = { skuId: skuId && toSkuUrlId(skuId) }
      const result = await free.charge({ itemId, prepaidPoint: 0, purchaseNumber: quantity, skuId }, () =>
        router.push(generateQueryPath(routes.StoreItemCompleteFree, { artistId, itemId }, query)),
      )
      tell(result)
      return result.outcome !== 'ignored'
    },
  }
}

/** Where shopping goes on after an item was put into the cart. */
function shopOf({ artistId, item }: Choice) {
  const { id: collectionId, event } = item?.collection ?? {}
  return collectionId && event
    ? generatePath(routes.TavrineEventCollectionDetail, { eventId: event.id, collectionId })
    : generatePath(routes.ArtistStore, { artistId })
}

/** Puts the choice into the cart; a visitor becomes a guest for it. */
export function useAddToCart(choice: Choice) {
  const { artistId, itemId, item, skuId, quantity: count } = choice
  const { t } = useTranslator('storeItemDetail')
  const client = useApolloClient()
  const { router, location } = useRouteNavigation()
  const { user, signInAnonymously } = useAuth()
  const { showMessage, showError } = useMessage()
  const events = useItemEvents(artistId, item)
  const reportFailure = useFailureReport(choice)
  const [addingToCart, setAdding] = useState(false)
  const isRunning = useRef(false)
  const isAnonymous = !!user?.isAnonymous

  async function becomeGuest() {
    const { uid, displayName } = await signInAnonymously()
    await setAnonymousUser({ uid, displayName })
  }

  const variables = { inputs: { itemId, skuId, count } }
  const add = () => client.mutate({ mutation: AddItemToCartDocument, variables })

  async function addToCart() {
    if (isRunning.current) return
    isRunning.current = true
    setAdding(true)
    try {
      if (!user) await becomeGuest()
      const { data } = await add().catch(async (error) => {
        // A guest's account may be gone by now.
        if (!isAnonymous || serviceFailure(error).code !== 'UNAUTHENTICATED') throw error
        await becomeGuest()
        return add()
      })
      // The buttons stay busy until this page has gone.
      if (router.isHere()) router.replace(shopOf(choice))
      events.addedToCart(skuId, count, isAnonymous)
      const showCart = <ShowCartButton cartId={data?.addToCart?.id ?? ''} {...{ isAnonymous, location }} />
      showMessage(t('addedToCart'), 'success', undefined, showCart, false)
    } catch (error) {
      const told = reportFailure(error)
      // It may be in the cart all the same, and another press would add it again.
      if (serviceFailure(error).fromService && !isRefusal(error))
        showMessage(t('cartUnknown'), 'error', undefined, <ShowCartButton {...{ isAnonymous, location }} />)
      else showError(told)
      isRunning.current = false
      setAdding(false)
    }
  }

  return { addToCart, addingToCart }
}
