/*
 * Loads one store order by the id in the address and derives what its page shows: the bill, the
 * events, the personal details asked for, and the sums of its cancellations. It offers no actions.
 */
import { useQuery } from '@apollo/client/react'
import { checkoutBill } from '#/components/orders/checkoutBill'
import { eventsOf, requirementsOf } from '#/components/orders/orderLines'
import { createPageHook } from '#/components/page'
import { wayOf } from '#/components/payment/waysToPay'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { StorePurchaseOrderDetailDocument } from './StorePurchaseOrderDetail.generated'

export const useStorePurchaseOrderDetail = createPageHook(() => {
  const { purchaseOrderId: id = '' } = useRouteNavigation().router.query
  const query = useQuery(StorePurchaseOrderDetailDocument, { variables: { id } })
  const page = useLoaded(
    query,
    ({ userCartTransactionOrder: order, user, paymentSource, prepaidPointBalance }) => {
      // Without an order there is nothing to derive, so the rest may rely on it.
      if (!order) return null
      // Refunds add up and the latest cancellation gives the date: amounts of 300 and null make
      // 300, times of 100 and 250 make 250. No cancellations give 0, turned into undefined.
      const cancels = order.cancels ?? []
      return {
        order,
        user,
        paymentSource,
        balance: prepaidPointBalance?.balance,
        bill: checkoutBill(order, order.originalTotalAmount, wayOf(order)),
        events: eventsOf(order.items),
        requirements: requirementsOf(order.items),
        refundedAmount: cancels.reduce((sum, { refundedAmount }) => sum + (refundedAmount ?? 0), 0),
        canceledAt: Math.max(0, ...cancels.map(({ canceledAt }) => canceledAt ?? 0)) || undefined,
      }
    },
  )
  return { state: { page }, actions: {} }
})
