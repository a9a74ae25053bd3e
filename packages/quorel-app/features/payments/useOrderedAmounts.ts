import { useQuery } from '@apollo/client/react'
import { PendingOrderDocument } from './pendingOrder.generated'
import type { PendingPurchase } from './pendingPurchase'

/** How the items of a pending purchase were ordered, for `readPendingPurchase`. */
export function useOrderedAmounts(
  purchase: Pick<PendingPurchase, 'cartTransactionOrderId'> | null | undefined,
) {
  const id = purchase?.cartTransactionOrderId ?? ''
  // An order's amounts never change.
  const { data, loading } = useQuery(PendingOrderDocument, {
    variables: { id },
    skip: !id,
    fetchPolicy: 'cache-first',
  })
  return { ordered: data?.userCartTransactionOrder, isAsking: loading && !data }
}
