import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { RecommendCollectionsDocument } from './RecommendCollections.generated'

export const useRecommendCollections = createPageHook(() => {
  const { artistId = runtimeConfig.artistId } = useRouteNavigation().router.query
  const list = usePagedList({
    query: RecommendCollectionsDocument,
    variables: { artistId },
    list: (data) => data.recentlyViewedCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { artistId, list }, actions: {} }
})
