/*
 * Turns the answer about a cart and its buyer into the data that the checkout pages work with: the
 * lines, their groups by collection, the ways to pay and the personal details asked for.
 */
import type { UserCartStoreItemPurchaseProceedFragment } from '#/api/fragments/store.generated'
import { groupCartItemsByCollection, orderLines, requirementsOf } from '#/components/orders/orderLines'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { CartFeesFragment, CheckoutBuyerFragment } from './checkout.generated'
import { waysOfCart } from './checkoutRules'

type Answer = Omit<CheckoutBuyerFragment, '__typename'> & {
  userCart?: (UserCartStoreItemPurchaseProceedFragment & CartFeesFragment) | null
}

/** What both steps of a checkout make of their answer; null without a cart, or with an empty one. */
export function readCheckout({ userCart: cart, user, paymentSource, prepaidPointBalance }: Answer) {
  if (!cart?.items?.length) return null
  // Groups and requirements are both taken from these lines, not from the raw items, so they agree
  // with what is listed.
  const cartItems = orderLines(cart.items)
  return {
    cart,
    cartItems,
    cartItemsByCollection: groupCartItemsByCollection(cartItems),
    ways: waysOfCart(cart.paymentType, runtimeConfig.modules),
    requirements: requirementsOf(cartItems),
    user,
    paymentSource,
    balance: prepaidPointBalance?.balance ?? 0,
  }
}

/**
 * Derived from the function, so that a new field reaches its users without a second declaration.
 */
export type Checkout = NonNullable<ReturnType<typeof readCheckout>>
export type CheckoutGroup = Checkout['cartItemsByCollection'][number]
