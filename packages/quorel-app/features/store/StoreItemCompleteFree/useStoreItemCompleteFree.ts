import { useQuery } from '@apollo/client/react'
import { applySkuToOwnedItem, getSkuAwarePrice } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { StoreItemCompleteFreeDocument } from './StoreItemCompleteFree.generated'

export const useStoreItemCompleteFree = createPageHook(() => {
  const { artistId = runtimeConfig.artistId, itemId = '', skuId } = useRouteNavigation().router.query
  const query = useQuery(StoreItemCompleteFreeDocument, {
    variables: { id: itemId },
    // What is stored of the holding is from before the purchase.
    fetchPolicy: 'network-only',
  })
  const portfolio = useLoaded(query, (data) => {
    const owned = applySkuToOwnedItem(data.portfolio, skuId)
    return owned?.item && { item: owned.item, number: owned.number ?? 0 }
  })
  const isFreeItem = !getSkuAwarePrice(portfolio.data?.item).price
  return { state: { artistId, portfolio, isFreeItem }, actions: {} }
})
