import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { GachaItemListDocument } from './GachaItemList.generated'

export const useGachaItemList = createPageHook(() => {
  const { gachaId = '', artistId = runtimeConfig.artistId } = useRouteNavigation().router.query
  const gacha = useLoaded(useQuery(GachaItemListDocument, { variables: { gachaId } }), (data) => data.gacha)
  const gachaPath = generatePath(routes.ArtistGachaDetail, { artistId: artistId || '#', gachaId })
  return { state: { gacha, gachaPath }, actions: {} }
})
