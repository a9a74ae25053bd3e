import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { StoreCollectionsSelectDocument } from './StoreCollectionsSelect.generated'

export const useStoreCollectionsSelect = createPageHook(() => {
  const artistId = useArtistId()
  const isReturn = useIsReturn()
  const { data, items, paging } = usePagedList({
    query: StoreCollectionsSelectDocument,
    variables: { artistId },
    list: (data) => data.storeCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: isReturn ? 'inPlace' : undefined,
  })
  return {
    state: { artistId, collections: items, paging, point: data && (data.prepaidPointBalance?.balance ?? 0) },
    actions: {},
  }
})
