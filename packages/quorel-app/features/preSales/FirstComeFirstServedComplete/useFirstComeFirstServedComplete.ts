import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { FirstComeFirstServedCompleteDocument } from './FirstComeFirstServedComplete.generated'

export const useFirstComeFirstServedComplete = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { cartTransactionOrderId: purchaseOrderId = '' } = router.query
  const query = useQuery(FirstComeFirstServedCompleteDocument, {
    variables: { userCartTransactionOrderId: purchaseOrderId },
  })
  const page = useLoaded(query, (data) => data.userCartTransactionOrder)
  const orderPath = generatePath(routes.StorePurchaseOrderDetail, { purchaseOrderId })

  return {
    state: { page, isShowUsageTicketNote: !!page.data?.items?.some(({ item }) => item?.type === 'ticket') },
    actions: { onOpenOrder: () => router.replace(orderPath, { from: routes.StorePurchaseOrders }) },
  }
})
