import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { setResaleApplicationInput } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { selectableItemCountOf } from '../itemCount'
import { useStep } from '../steps'
import { ResaleApplicationCreateDocument } from './ResaleApplicationCreate.generated'

export const useResaleApplicationCreate = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { itemId, variables, narrow, pathTo } = useStep()
  const query = useQuery(ResaleApplicationCreateDocument, { variables })
  const item = useLoaded(query, (data) => narrow(data.item))
  const selectableItemCount = selectableItemCountOf(item.data?.preSale)
  const [chosen, onChangeCount] = useVisitState('itemCount', 1)
  const itemCount = Math.min(chosen, selectableItemCount)
  const backPath = pathTo('ResaleApplicationCreatePrecaution')

  async function onSubmit() {
    await setResaleApplicationInput({ itemCount: String(itemCount), itemId })
    // A second press, or a step back meanwhile, has moved on already.
    if (router.isHere()) router.push(pathTo('ResaleApplicationCreateConfirmation'))
  }

  return {
    state: { item, card: query.data?.paymentSource, selectableItemCount, itemCount, backPath },
    actions: { onChangeCount, onSubmit, onBack: () => router.goBack(backPath) },
  }
})
