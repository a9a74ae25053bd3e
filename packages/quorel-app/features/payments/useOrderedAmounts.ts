import { useQuery } from '@apollo/client/react'
import { PendingOrderDocument } from './pendingOrder.generated'
import type { PendingPurchase } from './pendingPurchase'

/** What the items of a pending purchase cost when they were ordered, for `readPendingPurchase`. */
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
  return { ordered: data?.userCartTransactionOrder?.items, isAsking: loading && !data }
}
