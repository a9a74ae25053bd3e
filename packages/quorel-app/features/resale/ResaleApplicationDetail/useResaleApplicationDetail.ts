import { useQuery } from '@apollo/client/react'
import { applySkuToItem } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { useStep } from '../steps'
import { ResaleApplicationDetailDocument } from './ResaleApplicationDetail.generated'

export const useResaleApplicationDetail = createPageHook(() => {
  const { router } = useRouteNavigation()
  const userId = useCurrentUser().user?.uid ?? ''
  const { itemId, skuId, variables, pathTo } = useStep()
  const query = useQuery(ResaleApplicationDetailDocument, { variables: { ...variables, userId } })
  const entry = query.data?.item?.userActiveResaleItemRaffle
  const item = useLoaded(query, (data) => applySkuToItem(data.item, entry ? entry.skuId : skuId))
  const artistId = item.data?.issuedArtist?.id
  return {
    state: {
      item,
      entryPath: entry && generatePath(routes.ResaleRaffleDetail, { itemId, raffleId: entry.id }),
      backPath: artistId && generatePath(routes.ArtistStoreItemDetail, { artistId, itemId }),
    },
    actions: { onSubmit: () => router.push(pathTo('ResaleApplicationCreatePrecaution')) },
  }
})
