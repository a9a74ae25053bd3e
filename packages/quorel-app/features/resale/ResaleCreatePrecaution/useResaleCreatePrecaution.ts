import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { feesOf } from '../bills'
import { useStep } from '../steps'
import { ResaleCreatePrecautionDocument } from './ResaleCreatePrecaution.generated'

export const useResaleCreatePrecaution = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { variables, narrow, pathTo } = useStep()
  const query = useQuery(ResaleCreatePrecautionDocument, { variables })
  const { serialIds } = router.query
  return {
    state: {
      fees: useLoaded(query, ({ item }) => item && feesOf(narrow(item))),
      backPath: pathTo('ResaleCreate'),
    },
    actions: { onSubmit: () => router.push(pathTo('ResaleCreateConfirmation', { serialIds })) },
  }
})
