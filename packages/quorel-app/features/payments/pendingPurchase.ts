import { ItemPaymentType } from '#/api/enumerations/items'
import type { PendingPurchaseItemDetailFragment } from '#/api/fragments/store.generated'
import { checkoutBill } from '#/components/orders/checkoutBill'
import { orderLines, paidOrderLines } from '#/components/orders/orderLines'
import { findProductByPlanId } from '#/shell/data/memberships'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { PendingOrderQuery } from './pendingOrder.generated'

export type PendingPurchase = PendingPurchaseItemDetailFragment

type Ordered = PendingOrderQuery['userCartTransactionOrder']

/** Its lines and their sum, as they were `ordered`; at present prices when nobody knows that. */
function goodsOf({ items, totalPrice }: PendingPurchase, ordered?: Ordered) {
  const entries = (items ?? []).flatMap((entry) => {
    const amount = ordered?.items?.find(({ itemId }) => itemId === entry.itemId)?.amount
    return typeof amount === 'number' ? { ...entry, amount } : []
  })
  const price = entries.reduce((sum, { amount }) => sum + amount, 0)
  // An order may count what has been paid, which is nothing yet.
  return price && entries.length === items?.length
    ? { lines: paidOrderLines(entries, ItemPaymentType.Cash), price }
    : { lines: orderLines(items), price: totalPrice ?? 0 }
}

/** What a pending purchase is for, what it costs, and where its result is found. */
export function readPendingPurchase(purchase: PendingPurchase, ordered?: Ordered) {
  const { metadata, artist, items, checkoutFees, cartTransactionOrderId: purchaseOrderId } = purchase
  const { lines, price } = goodsOf(purchase, ordered)
  const planId = metadata?.membership?.planId
  if (planId) {
    const product = findProductByPlanId(artist, planId)
    // A plan that the artist no longer lists has no known price, which is not a price of 0.
    const amount = product?.plan.amount ?? undefined
    const bill =
      amount === undefined ? undefined : checkoutBill({ items: null, checkoutFees: null }, amount, 'konbini')
    return {
      kind: 'membership' as const,
      product,
      lines,
      amount,
      bill,
      resultPath: routes.MembershipManagement,
    }
  }
  // A pre-sale takes yen for what costs points elsewhere.
  const isCash = [ordered, ...(items ?? []).map(({ item }) => item)].some(
    (sold) => sold?.paymentType === ItemPaymentType.Cash,
  )
  return {
    kind: isCash ? ItemPaymentType.Cash : ItemPaymentType.PrepaidPoint,
    lines,
    amount: price + (checkoutFees?.totalFee ?? 0),
    bill: checkoutBill(purchase, price, isCash ? 'konbini' : ItemPaymentType.PrepaidPoint),
    resultPath: purchaseOrderId
      ? generatePath(routes.StorePurchaseOrderDetail, { purchaseOrderId })
      : routes.StorePurchaseOrders,
  }
}
