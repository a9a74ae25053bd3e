import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import { createPageHook } from '#/components/page'
import { isStillToPay } from '#/components/payment/waysToPay'
import { useLoaded } from '#/shell/data/useLoaded'
import { removeStoreProceed } from '#/shell/device/preferences'
import { openLink } from '#/shell/navigation/openLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { StoreItemPurchaseCompleteDocument } from './StoreItemPurchaseComplete.generated'

export const useStoreItemPurchaseComplete = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { cartTransactionOrderId: purchaseOrderId = '' } = router.query
  const query = useQuery(StoreItemPurchaseCompleteDocument, {
    variables: { userCartTransactionOrderId: purchaseOrderId },
  })
  const page = useLoaded(query, (data) => data.userCartTransactionOrder)
  const isUnpaid = !!page.data && isStillToPay(page.data)
  useEffect(() => void removeStoreProceed(), [])

  function onContinue() {
    const voucherUrl = page.data?.pendingPurchaseItem?.voucherUrl
    if (isUnpaid && voucherUrl) return openLink(voucherUrl)
    const detail = generatePath(routes.StorePurchaseOrderDetail, { purchaseOrderId })
    router.replace(detail, { from: routes.StorePurchaseOrders })
  }

  return { state: { page, isUnpaid }, actions: { onContinue } }
})
