import { useQuery } from '@apollo/client/react'
import { ItemType } from '#/api/enumerations/items'
import { orderLines, requirementsOf } from '#/components/orders/orderLines'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { readPendingPurchase } from '../pendingPurchase'
import { StoreItemUnsettledDetailDocument } from './PaymentStatusDetail.generated'

export const usePaymentStatusDetail = createPageHook(() => {
  const { pendingPurchaseId = '' } = useRouteNavigation().router.query
  const page = useLoaded(
    useQuery(StoreItemUnsettledDetailDocument, { variables: { pendingPurchaseId } }),
    ({ pendingPurchaseItem: purchase, user }) =>
      purchase && {
        ...readPendingPurchase(purchase),
        purchase,
        user,
        orderItems: orderLines(purchase.items),
        requirements: requirementsOf(purchase.items),
        hasTicket: purchase.items?.some(({ item }) => item?.type === ItemType.Ticket),
      },
  )
  return { state: { page }, actions: {} }
})
