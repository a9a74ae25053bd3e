import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { useStoreSearch } from '../useStoreSearch'
import { StoreRequestProvidableItemSearchDocument } from './StoreRequestProvidableItemSearch.generated'

export const useStoreRequestProvidableItemSearch = createPageHook(() => {
  const { artistId = runtimeConfig.artistId, keyword = '' } = useRouteNavigation().router.query
  const { user } = useCurrentUser()
  const { data } = useQuery(StoreRequestProvidableItemSearchDocument, { skip: !user })
  const search = useStoreSearch(artistId, { keyword })
  return {
    state: { artistId, keyword, search, point: data && (data.prepaidPointBalance?.balance ?? 0) },
    actions: {},
  }
})
