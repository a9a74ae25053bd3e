import { useMutation, useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { ItemType } from '#/api/enumerations/items'
import type { PortfolioSkuFragment } from '#/api/fragments/owned-items.generated'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import { ownedItemPath } from '#/components/items/itemPaths'
import type { Holding } from '#/components/items/itemRecords'
import { applySkuToOwnedItem, fromSkuUrlId } from '#/components/items/sku'
import type { ProfileOwner } from '#/components/ownedItems/holdingFacts'
import { useOwnedItemActions } from '#/components/ownedItems/useOwnedItemActions'
import { createPageHook } from '#/components/page'
import { useAskAhead } from '#/shell/data/useAskAhead'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { ViewCollectionItemDocument } from './OwnedItemDetail.generated'
import { useListedHolding } from './useListedHolding'
import { useStoryPurchase } from './useStoryPurchase'

export const useOwnedItemDetail = createPageHook(() => {
  const { itemId = '', skuId: unit } = useRouteNavigation().router.query
  const { user: loggedUser } = useCurrentUser()
  const skuId = fromSkuUrlId(unit)

  const query = useQuery(PortfolioDocument, { variables: { id: itemId, skuId }, returnPartialData: true })
  const { data, loading, error } = query
  useAskAhead(PortfolioDocument, query.variables, loading)
  const whole = data?.portfolio
  // Only the service's present answer says "not owned": a stored one may be older than a purchase.
  const isKnown = !!whole?.item?.type || !(loading || error)
  const holding = useMemo(
    () => applySkuToOwnedItem(whole as PortfolioSkuFragment | undefined, unit),
    [whole, unit],
  )
  const portfolio = useLoaded({ ...query, data: isKnown ? data : undefined }, (): Holding | null => holding)
  const listed = useListedHolding(itemId, unit)
  const item = holding?.item
  const user = data?.user as ProfileOwner | null | undefined

  const sharePath = ownedItemPath({ id: itemId }, loggedUser?.uid)
  const { customProfileUpdating, QRCodePrinting, ...actions } = useOwnedItemActions({
    portfolio: holding,
    user,
    sharePath,
    skuId,
  })
  const { onBuyItem, purchasingItem } = useStoryPurchase(item)
  const [recordView] = useMutation(ViewCollectionItemDocument)

  return {
    state: {
      portfolio,
      preview: portfolio.status === 'loading' ? listed : undefined,
      user,
      point: data?.prepaidPointBalance?.balance ?? 0,
      customProfileUpdating,
      purchasingItem,
      QRCodePrinting,
    },
    actions: {
      ...actions,
      onBuyItem,
      onViewCollectionMagazine() {
        if (item?.type !== ItemType.Magazine || !item.collection?.isPublishOnStore) return
        recordView({ variables: { inputs: { collectionId: item.collection.id, itemId } } }).catch(() => {})
      },
    },
  }
})
