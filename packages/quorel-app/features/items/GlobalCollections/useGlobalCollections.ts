import { UserCollectionBoxFragmentDoc } from '#/api/fragments/collections.generated'
import { useTabViewer } from '#/components/layout/useTabViewer'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useTrackWithKey } from '#/shell/services/analytics'
import { FetchNewGlobalCollectionsDocument, GlobalCollectionsDocument } from './GlobalCollections.generated'

export const useGlobalCollections = createPageHook(() => {
  const track = useTrackWithKey()

  const collections = usePagedList({
    query: GlobalCollectionsDocument,
    variables: {},
    list: (data) => data.ownedUserCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: ({ itemOwnedCount }) => !!itemOwnedCount,
    refresh: {
      query: FetchNewGlobalCollectionsDocument,
      variables: { pageInput: { limit: 20 } },
      fields: [
        {
          fieldName: 'ownedUserCollections',
          fragment: UserCollectionBoxFragmentDoc,
          fragmentName: 'UserCollectionBox',
        },
      ],
    },
    onCompleted: ({ ownedUserCollections }) => {
      if (!ownedUserCollections?.edges?.length) track('impression_noData', { name: 'globalCollections' })
    },
  })

  return {
    state: {
      userCollections: collections.items,
      paging: collections.paging,
      viewer: useTabViewer(collections.data?.user),
    },
    actions: {
      onSelect: ({ id, collection }: (typeof collections.items)[number]) =>
        track('click_select', {
          artistId: collection?.artistId,
          collectionId: id,
          name: 'globalCollections',
        }),
    },
  }
})
