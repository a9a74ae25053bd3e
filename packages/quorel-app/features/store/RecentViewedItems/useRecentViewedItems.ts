import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { RecentViewedItemsDocument } from './RecentViewedItems.generated'

export const useRecentViewedItems = createPageHook(() => {
  const { artistId = runtimeConfig.artistId } = useRouteNavigation().router.query
  const list = usePagedList({
    query: RecentViewedItemsDocument,
    variables: { artistId },
    list: (data) => data.recentlyStoreViewedItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { artistId, list }, actions: {} }
})
