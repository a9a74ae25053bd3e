import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { feesOf } from '../bills'
import { useStep } from '../steps'
import { ResaleApplicationCreatePrecautionDocument } from './ResaleApplicationCreatePrecaution.generated'

export const useResaleApplicationCreatePrecaution = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { variables, pathTo } = useStep()
  const query = useQuery(ResaleApplicationCreatePrecautionDocument, { variables })
  const purchaseFee = useLoaded(query, ({ item }) => item && feesOf(item).purchaseFee)
  return {
    state: { purchaseFee, backPath: pathTo('ResaleApplicationDetail') },
    actions: { onSubmit: () => router.push(pathTo('ResaleApplicationCreate')) },
  }
})
