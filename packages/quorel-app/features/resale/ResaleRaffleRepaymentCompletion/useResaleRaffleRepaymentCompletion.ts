import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useEntryParams, withOwnType } from '../steps'
import { ResaleRaffleRepaymentCompletionDocument } from './ResaleRaffleRepaymentCompletion.generated'

export const useResaleRaffleRepaymentCompletion = createPageHook(() => {
  const query = useQuery(ResaleRaffleRepaymentCompletionDocument, { variables: useEntryParams() })
  return { state: { entry: useLoaded(query, (data) => withOwnType(data.itemResaleRaffleUser)) }, actions: {} }
})
