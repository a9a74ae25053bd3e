import { SalesStatus } from '#/api/enumerations/items'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { NewStoreItemsDocument } from './NewStoreItems.generated'

export const useNewStoreItems = createPageHook(() => {
  const { artistId = runtimeConfig.artistId } = useRouteNavigation().router.query
  const list = usePagedList({
    query: NewStoreItemsDocument,
    variables: {
      artistId,
      filters: { isPublished: true, reviewStatus: 'accepted', salesStatus: SalesStatus.Active },
    },
    list: (data) => data.items,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const { data } = list
  return {
    state: { artistId, list, point: data && (data.prepaidPointBalance?.balance ?? 0) },
    actions: {},
  }
})
