import { useQuery } from '@apollo/client/react'
import { applySkuToOwnedItem } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { isTicketUsable, statusOf, toggleSerial } from '#/components/tickets/ticketRules'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useStep } from '../steps'
import { ResaleCreateDocument } from './ResaleCreate.generated'

export const useResaleCreate = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { skuId, variables, narrow, pathTo } = useStep()
  const query = useQuery(ResaleCreateDocument, { variables })
  const item = useLoaded(query, (data) => narrow(data.item))
  const serials = applySkuToOwnedItem(query.data?.portfolio, skuId)?.serials ?? []
  const usable = serials.filter((entry) => isTicketUsable(statusOf(entry)))
  const [tapped, setTapped] = useVisitState<string[]>('serials', [])
  // A ticket may have been used or sold since it was tapped.
  const chosen = tapped.filter((id) => usable.some(({ serialId }) => serialId === id))

  return {
    state: { item, serials, unusedCount: usable.length, chosen, backPath: pathTo('OwnedItemDetail') },
    actions: {
      onSelectSerial: (serialId: string) => setTapped(toggleSerial(chosen, serialId)),
      onSubmit: () => router.push(pathTo('ResaleCreatePrecaution', { serialIds: chosen.join(',') })),
    },
  }
})
