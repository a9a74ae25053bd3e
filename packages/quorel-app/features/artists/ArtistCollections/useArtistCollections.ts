import { CollectionBoxFragmentDoc } from '#/api/fragments/collections.generated'
import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useTrackWithKey } from '#/shell/services/analytics'
import { FetchNewArtistCollectionsDocument } from './ArtistCollections.generated'
import { artistCollectionsQuery } from './artistCollectionsQuery'

export const useArtistCollections = createPageHook(() => {
  const artistId = useArtistId()
  const track = useTrackWithKey()

  const collections = usePagedList({
    query: artistCollectionsQuery.signed,
    variables: artistCollectionsQuery.variables(artistId),
    list: (data) => data.userCollections,
    nextPage: (cursor) => ({ userCollectionsPageInput: { cursor } }),
    refresh: {
      query: FetchNewArtistCollectionsDocument,
      variables: { artistId, pageInput: { limit: 20 } },
      fields: [
        {
          fieldName: 'userCollections',
          fragment: CollectionBoxFragmentDoc,
          fragmentName: 'CollectionBox',
          listArguments: { artistId },
        },
      ],
      onCompleted: setCurrentArtist,
    },
    onCompleted: ({ userCollections }) => {
      if (!userCollections?.edges?.length) track('impression_noData', { artistId, name: 'artistCollections' })
    },
  })

  return {
    state: {
      tab: useArtistTab(collections.data),
      userCollections: collections.items,
      paging: collections.paging,
    },
    actions: {
      onSelect: ({ id }: { id: string }) =>
        track('click_select', { artistId, collectionId: id, name: 'artistCollections' }),
    },
  }
})
