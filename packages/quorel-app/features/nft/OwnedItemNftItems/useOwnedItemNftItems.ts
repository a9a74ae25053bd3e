import { useQuery } from '@apollo/client/react'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export const useOwnedItemNftItems = createPageHook(() => {
  const { itemId = '' } = useRouteNavigation().router.query
  // Asked as the item's own page asks it, so that its stored answer serves.
  const query = useQuery(PortfolioDocument, { variables: { id: itemId, skuId: '' } })
  return {
    state: { itemId, serials: useLoaded(query, (data) => data.portfolio?.serials ?? []) },
    actions: {},
  }
})
