import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { nextNoon } from '#/i18n/formats'
import { useLoaded } from '#/shell/data/useLoaded'
import { asDealt, useEntryParams, useStep } from '../steps'
import { useCompletion } from '../useCompletion'
import { ResaleApplicationCreateCompletionDocument } from './ResaleApplicationCreateCompletion.generated'

export const useResaleApplicationCreateCompletion = createPageHook(() => {
  const variables = { ...useEntryParams(), skuId: useStep().variables.skuId }
  const query = useQuery(ResaleApplicationCreateCompletionDocument, { variables })
  const entry = useLoaded(query, (data) => asDealt(data.itemResaleRaffleUser))
  const isCompleted = useCompletion(entry, query.loading, ({ action }) => action === 'cancel')
  return { state: { entry, isCompleted, raffledAtNext: nextNoon() }, actions: {} }
})
