import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { PaymentMethod } from '#/api/enumerations/store'
import { checkoutBill } from '#/components/orders/checkoutBill'
import { findOrder } from '#/components/orders/newestOrders'
import { createPageHook } from '#/components/page'
import { waysToPay } from '#/components/payment/waysToPay'
import { isChargeRunning } from '#/shell/data/charges'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { type Loaded, useLoaded } from '#/shell/data/useLoaded'
import {
  getStoreProceed,
  removeUserInfoRegisterRedirect,
  type StoreProceed,
} from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { checkoutObstacles, fitChoices, storedWay } from '../checkoutRules'
import { type Checkout, readCheckout } from '../readCheckout'
import { UserCartDocument } from '../StoreCartDetail/StoreCartDetail.generated'
import { useCartEvents } from '../useCartEvents'
import { useGoneCart } from '../useGoneCart'
import {
  CheckoutCartDocument,
  StoreItemPurchaseConfirmationDocument,
} from './StoreItemPurchaseConfirmation.generated'
import { useRefusalMessage } from './useRefusalMessage'

/** The cart as it will be ordered; nothing without choices that fit it. */
function orderOf(checkout: Checkout, stored: StoreProceed | undefined) {
  const { cart, user, ways, cartItemsByCollection: groups } = checkout
  const choices = fitChoices(
    stored,
    ways,
    groups.map(({ eventCollection }) => eventCollection),
  )
  if (!choices) return undefined
  const { way, fullName, pickupTimes } = choices
  const { asksName, order } = waysToPay[way]
  const bill = checkoutBill(cart, cart.totalPrice, way)
  // The typed name goes out with no other method.
  const buyer = { ...checkout, user: user && asksName ? { ...user, fullName } : user }
  return {
    ...buyer,
    ...choices,
    bill,
    value: cart.totalPrice,
    obstacles: checkoutObstacles(buyer, bill, fullName),
    inputs: {
      cartId: cart.id,
      totalPrice: bill.total,
      ...order,
      pickupTimes,
      ...(asksName && { fullName }),
    },
  }
}

export type Order = NonNullable<ReturnType<typeof orderOf>>

const completionOf = (cartTransactionOrderId: string) =>
  generatePath(routes.StoreItemPurchaseComplete, { cartTransactionOrderId })

export const useStoreItemPurchaseConfirmation = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { cartId = '' } = router.query
  const proceedPath = generatePath(routes.StoreItemPurchaseProceed, { cartId })
  const [stored, setStored] = useState<StoreProceed>()
  useEffect(() => {
    void removeUserInfoRegisterRedirect()
    void getStoreProceed().then((choices) => setStored(choices ?? {}))
  }, [])

  const way = storedWay(stored) ?? PaymentMethod.CreditCard
  const query = useQuery(StoreItemPurchaseConfirmationDocument, {
    variables: { cartId, ...waysToPay[way].order },
    skip: !stored,
    ...freshlyAsked,
  })
  const checkout = useLoaded(query, readCheckout)
  const order = checkout.data && orderOf(checkout.data, stored)
  const events = useCartEvents(query.data?.userCart?.artist?.id)
  const refusal = useRefusalMessage(checkout.data?.cartItems ?? [], () => router.goBack(proceedPath))

  const { charge, busy } = useCharge(CheckoutCartDocument, {
    keyed: true,
    next: routes.StoreItemPurchaseComplete,
    cost: ({ inputs }) => ({ unit: waysToPay[way].unit, amount: inputs.totalPrice ?? 0 }),
    // An order of the same total may be another cart's, which is still there then.
    async recover({ inputs }, ask, sent) {
      if ((await ask(UserCartDocument, { id: cartId })).userCart?.items?.length) return undefined
      const checkoutCart = await findOrder(ask, sent, inputs.totalPrice)
      return checkoutCart && { checkoutCart }
    },
    afterwards() {
      const { client } = query
      client.cache.evict({ id: client.cache.identify({ __typename: 'UserCart', id: cartId }) })
      if (order) events.purchased(order)
    },
  })

  // A cart that goes while its order runs was bought: the completion follows.
  useGoneCart(busy ? 'loading' : checkout.status)
  useLeaveWhen(!!checkout.data && !order && !busy, () => router.replace(proceedPath))

  async function onCheckout() {
    if (!order || isChargeRunning('checkoutCart', router.pathname)) return
    refusal.withdraw()
    events.confirmed(order)
    const result = await charge({ inputs: order.inputs }, ({ checkoutCart: placed }) => {
      if (placed?.id) router.replace(completionOf(placed.id))
    })
    if (!isChargeFailure(result)) return
    events.failed(result.error)
    if (result.outcome === 'unknown') return showChargeFailure(result)
    if (serviceFailure(result.error).code === 'NOT_FOUND') {
      await result.isOutdated
      // A cart that is gone says so itself.
      if (!query.observable.getCurrentResult().data?.userCart) return
    }
    refusal.show(result.error)
  }

  const waiting = checkout.status === 'failed' ? checkout : ({ status: 'loading' } as const)
  const page: Loaded<Order> = order ? { status: 'ready', data: order } : waiting
  const stepBack = checkout.data ? proceedPath : routes.StoreCartList
  return {
    state: { page, submitting: busy },
    actions: { onCheckout, onBack: () => router.replace(stepBack), onClose: () => router.goBack(stepBack) },
  }
})
