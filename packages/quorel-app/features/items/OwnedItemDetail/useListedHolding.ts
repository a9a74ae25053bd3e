import { useApolloClient } from '@apollo/client/react'
import { useMemo } from 'react'
import { PortfolioItemsDetailFragmentDoc } from '#/api/fragments/owned-items.generated'
import type { Holding } from '#/components/items/itemRecords'
import { applySkuToOwnedItem } from '#/components/items/sku'
import { useCurrentUser } from '#/shell/session/session'

/** What the grid of owned items has stored of this one: the beginning of a holding, to look at. */
export function useListedHolding(itemId: string, unit: string | undefined): Holding | null {
  const { cache } = useApolloClient()
  const userId = useCurrentUser().user?.uid
  return useMemo(() => {
    const id = cache.identify({ __typename: 'UserItem', id: itemId, user: { id: userId } })
    const listed = cache.readFragment({ id, fragment: PortfolioItemsDetailFragmentDoc })
    return applySkuToOwnedItem(listed as Holding | null, unit)
  }, [cache, itemId, userId, unit])
}
