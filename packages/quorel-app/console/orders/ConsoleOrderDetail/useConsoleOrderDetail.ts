import { useQuery } from '@apollo/client/react'
import { checkoutBill } from '#/components/orders/checkoutBill'
import { createPageHook } from '#/components/page'
import { wayOf } from '#/components/payment/waysToPay'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleOrderDetailDocument } from './ConsoleOrderDetail.generated'

export const useConsoleOrderDetail = createPageHook(() => {
  const { orderId: id = '', userId = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsoleOrderDetailDocument, { variables: { id, userId } })
  const page = useLoaded(
    query,
    ({ artistUserCartTransactionOrder: order }) =>
      order && {
        order,
        customer: order.itemOrders?.[0]?.user,
        bill: checkoutBill(order, order.originalTotalAmount, wayOf(order)),
      },
  )
  return { state: { page, userId }, actions: {} }
})
