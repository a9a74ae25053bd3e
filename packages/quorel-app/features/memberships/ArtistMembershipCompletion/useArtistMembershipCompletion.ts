import { useQuery } from '@apollo/client/react'
import { PaymentMethod, PendingPurchaseItemStatus } from '#/api/enumerations/store'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ArtistMembershipCompletionDocument } from './ArtistMembershipCompletion.generated'

export const useArtistMembershipCompletion = createPageHook(() => {
  const { pendingPurchaseId = '' } = useRouteNavigation().router.query
  const query = useQuery(ArtistMembershipCompletionDocument, {
    variables: { pendingPurchaseId },
    skip: !pendingPurchaseId,
  })
  const pending = useLoaded(query, (data) => data.pendingPurchaseItem)
  // Once the money has arrived, the join is as complete as one by card.
  const isPaid = !pendingPurchaseId || pending.data?.status === PendingPurchaseItemStatus.Completed
  return {
    state: {
      artistId: useArtistId(),
      paymentMethod: isPaid ? PaymentMethod.CreditCard : PaymentMethod.Konbini,
      loading: !!pendingPurchaseId && pending.status === 'loading',
      error: pending.error,
      formattedExpiredAt: isPaid ? null : pending.data?.formattedExpiredAt,
      voucherUrl: pending.data?.voucherUrl,
    },
    actions: {},
  }
})
