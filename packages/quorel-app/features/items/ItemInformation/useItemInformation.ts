import { useQuery } from '@apollo/client/react'
import { applySkuToItem, applySkuToOwnedItem, namesUnit } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { isOwnerListShownToHolders } from '#/shell/config/tenantTraits'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ItemInformationDocument, PortfolioDetailDocument } from './ItemInformation.generated'
import { ownerRows } from './ownerRows'

export const useItemInformation = createPageHook(() => {
  const { itemId = '', userId, skuId } = useRouteNavigation().router.query
  const variables = { id: itemId, userId }

  const serials = usePagedList({
    query: ItemInformationDocument,
    variables,
    list: (data) => data.item?.serials,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: skuId ? ({ sku }) => !sku || namesUnit(skuId, sku) : undefined,
    refresh: 'inPlace',
  })
  const portfolio = useQuery(PortfolioDetailDocument, { variables })

  // Without the holding, the header would say 0 and the own rows would be missing.
  const item = useLoaded(
    {
      data: portfolio.data && serials.data,
      error: serials.error ?? portfolio.error,
      loading: serials.loading || portfolio.loading,
      variables,
    },
    (data) => applySkuToItem(data.item, skuId),
  )
  const holding = applySkuToOwnedItem(portfolio.data?.portfolio, skuId)
  const own = holding?.serials ?? []
  const user = serials.data?.user
  const showsOwners = !item.data?.hideSalesNumber || (own.length > 0 && isOwnerListShownToHolders())

  return {
    state: {
      item,
      user,
      number: holding?.number ?? 0,
      /** Without a unit in its address, the page is about all of them. */
      hiddenSku: !skuId,
      rows: showsOwners ? ownerRows(own, user, serials.items) : null,
      paging: serials.paging,
    },
    actions: {},
  }
})
