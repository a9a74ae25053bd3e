import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { applySkuToItem, atPrice, fromSkuUrlId } from '#/components/items/sku'
import { generatePath, generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

type Step =
  | `ResaleCreate${'' | 'Precaution' | 'Confirmation' | 'Completion'}`
  | `ResaleApplication${'Detail' | 'CreatePrecaution' | 'Create' | 'CreateConfirmation'}`
  | 'OwnedItemDetail'

/** The list of the user's own entries. */
export const resaleEntriesPath = generatePath(routes.ResaleManagement, { tab: 'raffle' })

type Item = Parameters<typeof applySkuToItem>[0]

/** The ticket and the type that a step of listing or applying is about. Every way to another step keeps both. */
export function useStep() {
  const { itemId = '', skuId } = useRouteNavigation().router.query
  return {
    itemId,
    skuId,
    variables: { id: itemId, skuId: fromSkuUrlId(skuId) || undefined },
    narrow: <Found extends Item>(item: Found) => applySkuToItem(item, skuId),
    pathTo: (step: Step, query?: { serialIds?: string }) =>
      generateQueryPath(routes[step], { itemId }, { ...query, skuId }),
  }
}

/** The entry that the address names. */
export function useEntryParams() {
  const { itemId = '', raffleId = '' } = useRouteNavigation().router.query
  return { itemId, raffleId }
}

interface Made {
  item: ItemDetailBoxFragment | null
  skuId: string | null
  itemCount: number | null
  totalItemPrice: number | null
}

/** A listing or an entry with its item as it was dealt in: its own type, at the price of then. */
export function asDealt<Deal extends Made>(deal?: Deal | null) {
  if (!deal) return deal
  const { itemCount, totalItemPrice } = deal
  const item = applySkuToItem(deal.item, deal.skuId)
  return {
    ...deal,
    item: itemCount && totalItemPrice !== null ? atPrice(item, totalItemPrice / itemCount) : item,
  }
}
