import { useQuery } from '@apollo/client/react'
import { PaymentMethod } from '#/api/enumerations/store'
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
  return {
    state: {
      artistId: useArtistId(),
      paymentMethod: pendingPurchaseId ? PaymentMethod.Konbini : PaymentMethod.CreditCard,
      loading: !!pendingPurchaseId && pending.status === 'loading',
      error: pending.error,
      formattedExpiredAt: pending.data?.formattedExpiredAt,
      voucherUrl: pending.data?.voucherUrl,
    },
    actions: {},
  }
})
