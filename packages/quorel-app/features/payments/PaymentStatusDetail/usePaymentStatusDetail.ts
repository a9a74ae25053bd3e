import { useQuery } from '@apollo/client/react'
import { ItemType } from '#/api/enumerations/items'
import { requirementsOf } from '#/components/orders/orderLines'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { readPendingPurchase } from '../pendingPurchase'
import { useOrderedAmounts } from '../useOrderedAmounts'
import { StoreItemUnsettledDetailDocument } from './PaymentStatusDetail.generated'

export const usePaymentStatusDetail = createPageHook(() => {
  const { pendingPurchaseId = '' } = useRouteNavigation().router.query
  const query = useQuery(StoreItemUnsettledDetailDocument, { variables: { pendingPurchaseId } })
  const { ordered, isAsking } = useOrderedAmounts(query.data?.pendingPurchaseItem)
  const page = useLoaded(
    isAsking ? { ...query, data: undefined, loading: true } : query,
    ({ pendingPurchaseItem: purchase, user }) =>
      purchase && {
        ...readPendingPurchase(purchase, ordered),
        purchase,
        user,
        requirements: requirementsOf(purchase.items),
        hasTicket: purchase.items?.some(({ item }) => item?.type === ItemType.Ticket),
      },
  )
  return { state: { page }, actions: {} }
})
