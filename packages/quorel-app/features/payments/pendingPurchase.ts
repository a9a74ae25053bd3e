import { ItemPaymentType } from '#/api/enumerations/items'
import type { PendingPurchaseItemDetailFragment } from '#/api/fragments/store.generated'
import { checkoutBill } from '#/components/orders/checkoutBill'
import { findProductByPlanId } from '#/shell/data/memberships'
import { generatePath, routes } from '#/shell/navigation/routes'

export type PendingPurchase = PendingPurchaseItemDetailFragment

/** What a pending purchase is for, what it costs, and where its result is found. */
export function readPendingPurchase(purchase: PendingPurchase) {
  const {
    metadata,
    artist,
    items,
    totalPrice,
    checkoutFees,
    cartTransactionOrderId: purchaseOrderId,
  } = purchase
  const planId = metadata?.membership?.planId
  if (planId) {
    const product = findProductByPlanId(artist, planId)
    // A plan that the artist no longer lists has no known price, which is not a price of 0.
    const amount = product?.plan.amount ?? undefined
    const bill = amount === undefined ? undefined : checkoutBill({}, amount, 'konbini')
    return { kind: 'membership' as const, product, amount, bill, resultPath: routes.MembershipManagement }
  }
  const isCash = items?.some(({ item }) => item?.paymentType === ItemPaymentType.Cash)
  return {
    kind: isCash ? ItemPaymentType.Cash : ItemPaymentType.PrepaidPoint,
    amount: (totalPrice ?? 0) + (checkoutFees?.totalFee ?? 0),
    bill: checkoutBill(purchase, totalPrice, isCash ? 'konbini' : ItemPaymentType.PrepaidPoint),
    resultPath: purchaseOrderId
      ? generatePath(routes.StorePurchaseOrderDetail, { purchaseOrderId })
      : routes.StorePurchaseOrders,
  }
}
