import { useQuery } from '@apollo/client/react'
import { PaymentMethod, PendingPurchaseItemStatus } from '#/api/enumerations/store'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ArtistMembershipCompletionDocument } from './ArtistMembershipCompletion.generated'

export const useArtistMembershipCompletion = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { pendingPurchaseId = '' } = router.query
  const query = useQuery(ArtistMembershipCompletionDocument, {
    variables: { pendingPurchaseId },
    skip: !pendingPurchaseId,
  })
  const pending = useLoaded(query, (data) => data.pendingPurchaseItem)
  const isPaid = !pendingPurchaseId || pending.data?.status === PendingPurchaseItemStatus.Completed
  // Opened again after the deadline, it would still ask for the money.
  useLeaveWhen(pending.data?.status === PendingPurchaseItemStatus.Failed, () =>
    router.replace(generatePath(routes.PaymentStatusDetail, { pendingPurchaseId })),
  )
  return {
    state: {
      artistId: useArtistId(),
      paymentMethod: isPaid ? PaymentMethod.CreditCard : PaymentMethod.Konbini,
      loading: !!pendingPurchaseId && pending.status === 'loading',
      error: pending.error,
      formattedExpiredAt: isPaid ? undefined : pending.data?.formattedExpiredAt,
      voucherUrl: pending.data?.voucherUrl,
    },
    actions: {},
  }
})
