import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { asDealt, useEntryParams } from '../steps'
import { useCompletion } from '../useCompletion'
import { ResaleRaffleRepaymentCompletionDocument } from './ResaleRaffleRepaymentCompletion.generated'

export const useResaleRaffleRepaymentCompletion = createPageHook(() => {
  const query = useQuery(ResaleRaffleRepaymentCompletionDocument, { variables: useEntryParams() })
  const entry = useLoaded(query, (data) => asDealt(data.itemResaleRaffleUser))
  const isCompleted = useCompletion(entry, query.loading, ({ isPurchase }) => !!isPurchase)
  return { state: { entry, isCompleted }, actions: {} }
})
