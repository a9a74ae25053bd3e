import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { StoreCollectionsSelectDocument } from './StoreCollectionsSelect.generated'

export const useStoreCollectionsSelect = createPageHook(() => {
  const artistId = useArtistId()
  const { data, items, paging } = usePagedList({
    query: StoreCollectionsSelectDocument,
    variables: { artistId },
    list: (data) => data.storeCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return {
    state: { artistId, collections: items, paging, point: data && (data.prepaidPointBalance?.balance ?? 0) },
    actions: {},
  }
})
